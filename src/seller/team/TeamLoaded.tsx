import type { ReactNode } from 'react';

import { isVerdict } from '@/core/http/readFailure';
import type { Load } from '@/lib/useLoad';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

interface Props<Data> {
  source: Load<Data>;
  /** What a member reads who may not see it. */
  noAccess: string;
  children: (data: Data) => ReactNode;
}

/** `Loaded` for what only a store's people may see. */
export function TeamLoaded<Data>({ source, noAccess, children }: Props<Data>) {
  if (source.status === 'failed' && isVerdict(source.error))
    return <EmptyState icon="lock" title={noAccess} />;
  return <Loaded source={source}>{children}</Loaded>;
}

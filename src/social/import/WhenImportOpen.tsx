import type { ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { importStrings } from './importStrings';
import type { SocialImportMe } from './SocialImportMe';

interface Props {
  /** Undefined while it loads, null when it cannot be had. */
  status: SocialImportMe | null | undefined;
  children: (status: SocialImportMe) => ReactNode;
}

export function WhenImportOpen({ status, children }: Props) {
  const strings = usePack(importStrings);
  if (status === undefined) return <LoadingState />;
  return status?.enabled ? children(status) : <Notice tone="neutral" message={strings.simErrDisabled} />;
}

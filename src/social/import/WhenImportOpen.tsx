/*
 * Draws its children only when the import status has loaded and says that importing is enabled.
 */
import type { ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { importStrings } from './importStrings';
import type { SocialImportMe } from './SocialImportMe';

interface Props {
  load: Pick<Load<SocialImportMe | null>, 'status' | 'data'>;
  children: (status: SocialImportMe) => ReactNode;
}

export function WhenImportOpen({ load: { status, data }, children }: Props) {
  const strings = usePack(importStrings);
  if (status === 'loading') return <LoadingState />;
  // A null answer, a load that ended without data and enabled being false all lead to this same
  // notice.
  return data?.enabled ? children(data) : <Notice tone="neutral" message={strings.simErrDisabled} />;
}

import { useFeature } from '@/config/appConfigStore';
import { useLastPresent } from '@/lib/useLastPresent';

import { requireMyCreator } from './fansCache';
import { useFansLoad } from './useFansLoad';

/** Whether the member's creator account is active. While not `enabled` it keeps its last answer. */
export function useFansCreatorActive(enabled = true): boolean {
  const fansOn = useFeature('fans');
  const { data } = useFansLoad(
    enabled && fansOn ? ['creator-active'] : null,
    async () => (await requireMyCreator())?.status === 'active',
  );
  return useLastPresent(data) ?? false;
}

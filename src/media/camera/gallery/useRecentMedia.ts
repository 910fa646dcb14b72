import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { isAllowed } from '@/platform/isAllowed';
import { permissions } from '@/platform/permissions';

import { listRecent } from './listRecent';

/** Whoever comes back may have taken a photo, or allowed this in the phone's settings. Nobody is asked again for that. */
export function useRecentMedia(isNeeded = true) {
  const library = useLoad(isNeeded ? [ONCE, 'gallery'] : null, listRecent);
  useOnReturn(useIsWatched(), async () => {
    if (isAllowed(await permissions.check('photos'))) await library.reload();
  });
  return library;
}

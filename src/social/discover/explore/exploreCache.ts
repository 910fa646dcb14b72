import { onAccountChange } from '@/lib/accountChange';
import { onMemberBlocked } from '@/social/safety/blockedMembers';

import { createExploreCache } from './createExploreCache';

const cache = createExploreCache();

// The server picks these videos for one member, whose own and friends' may be among them. Nor do they name their
// authors, so those of a blocked one cannot be told apart.
onAccountChange(cache.forgetExplore);
onMemberBlocked(cache.forgetExplore);

/** One for the whole run. */
export const { getCachedExplore, loadPersistedExplore, prefetchExplore, removeFromExplore } = cache;

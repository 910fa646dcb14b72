import { createExploreCache } from './createExploreCache';

/** One for the whole run. It is not tied to the account. */
export const { getCachedExplore, loadPersistedExplore, prefetchExplore, removeFromExplore } =
  createExploreCache();

import { createExploreCache } from './createExploreCache';

/** One for the whole run. */
export const { forgetExplore, getCachedExplore, loadPersistedExplore, prefetchExplore, removeFromExplore } =
  createExploreCache();

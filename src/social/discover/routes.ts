/*
 * Maps screens to loaders whose dynamic imports bring in a screen's module when the loader is
 * called, and types their parameters.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { NamedTag } from './hashtag/tagOf';

/**
 * Merges into the shared interface. `HashtagScr` may be opened without parameters, so its reader
 * must cope with undefined.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    fennikSearch: undefined;
    Trends: undefined;
    HashtagScr: { data?: NamedTag } | undefined;
  }
}

export const routes: Routes = {
  [screens.fennikSearch]: { load: async () => (await import('./search/FennikSearchPage')).FennikSearchPage },
  [screens.trends]: { load: async () => (await import('./trends/TrendsScreen')).TrendsScreen },
  [screens.hashtagScr]: { load: async () => (await import('./hashtag/HashtagScr')).HashtagScr },
};

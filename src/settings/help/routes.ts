/*
 * Maps the help screens to loaders that import a component when called, and adds the params of
 * their routes to the shared RouteParams interface by declaration merging. Six of the screens come
 * out of one topicPages module, while the others each import a module of their own.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { HelpCenterTopic } from './older/HelpCenterLangData';

/**
 * These screens may be opened with no params at all, so a page has to cope with a missing object
 * as well as with missing `data`.
 */
type TopicPageParams = { data?: HelpCenterTopic } | undefined;

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Helpcenter: undefined;
    HelpTopic: { categoryId?: string; focusId?: string } | undefined;
    Getintouch: undefined;
    Bank: TopicPageParams;
    Buyonzibbo: TopicPageParams;
    Seelonzibbo: TopicPageParams;
    General: TopicPageParams;
    Message2: TopicPageParams;
    FennikHelp: TopicPageParams;
    Zibbomain: undefined;
    payin: undefined;
    InAppPurchase: undefined;
  }
}

/**
 * A module is evaluated once however often it is imported, so the six screens below share one
 * load.
 */
const topicPages = () => import('./older/topicPages');

/**
 * Keys and exports don't always share a name: Buyonzibbo loads Message, and Seelonzibbo loads
 * Sellonzibbo.
 */
export const routes: Routes = {
  [screens.Helpcenter]: { load: async () => (await import('./center/Helpcenter')).Helpcenter },
  [screens.HelpTopic]: { load: async () => (await import('./center/HelpTopic')).HelpTopic },
  [screens.Getintouch]: { load: async () => (await import('./ticket/Getintouch')).Getintouch },
  [screens.Bank]: { load: async () => (await topicPages()).Bank },
  [screens.Buyonzibbo]: { load: async () => (await topicPages()).Message },
  [screens.Seelonzibbo]: { load: async () => (await topicPages()).Sellonzibbo },
  [screens.General]: { load: async () => (await topicPages()).General },
  [screens.Message2]: { load: async () => (await topicPages()).Message2 },
  [screens.FennikHelp]: { load: async () => (await topicPages()).Fennik },
  [screens.Zibbomain]: { load: async () => (await import('./older/Zibbomain')).Zibbomain },
  [screens.payin]: { load: async () => (await import('./older/Payin')).Payin },
  [screens.InAppPurchase]: { load: async () => (await import('./older/InAppPurchase')).InAppPurchase },
};

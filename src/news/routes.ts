/*
 * Declares which params the news screens take and how each screen is loaded. The param types are
 * keyed by literal names and the table by the constants in `screens`, so a new screen needs an
 * entry in both under the same name.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { CorvNewsArticle } from './embed/CorvNewsArticle';

/**
 * Merges these entries into the shared `RouteParams` interface, so that code elsewhere gets their
 * types without importing them from here.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CorvNewsTab: undefined;
    /** `article` is drawn until the server has answered. */
    CorvNewsArticle: { id: string; article?: CorvNewsArticle };
    CorvNewsComposer: undefined;
    /** `next` goes on to the composer once the guide is accepted. */
    CorvNewsSafety: { next?: 'composer' } | undefined;
    /** `inviteCode` comes from an invite link. */
    CorvNewsGroups: { inviteCode?: string } | undefined;
    /**
     * Unlike the groups list, a chat cannot be opened without params: the id is required.
     */
    CorvNewsGroupChat: { groupPublicId: string };
  }
}

/**
 * Each `load` imports its screen when it is called, so registering the routes does not pull in the
 * screens' modules.
 */
export const routes: Routes = {
  [screens.corvNewsTab]: { load: async () => (await import('./channel/CorvNewsChannel')).CorvNewsChannel },
  [screens.corvNewsArticle]: {
    load: async () => (await import('./article/CorvNewsArticleScreen')).CorvNewsArticleScreen,
  },
  [screens.corvNewsComposer]: {
    load: async () => (await import('./composer/CorvNewsComposer')).CorvNewsComposer,
    isSecret: true,
  },
  [screens.corvNewsGroups]: {
    load: async () => (await import('./groups/list/HiddenGroupsScreen')).HiddenGroupsScreen,
    isSecret: true,
  },
  [screens.corvNewsGroupChat]: {
    load: async () => (await import('./groups/chat/GroupChatScreen')).GroupChatScreen,
    isSecret: true,
  },
  [screens.corvNewsSafety]: {
    load: async () => (await import('./composer/CorvNewsSafety')).CorvNewsSafety,
    isSecret: true,
  },
};

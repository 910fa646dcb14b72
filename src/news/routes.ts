import type { Routes } from '@/navigation/Routes';

import type { CorvNewsArticle } from './embed/CorvNewsArticle';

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
    CorvNewsGroupChat: { groupPublicId: string };
  }
}

export const routes: Routes = {};

import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { InboxPage } from './InboxChips';

export interface InboxOpening {
  /** A group that the member has just left or deleted. */
  idGroup?: string;
  page?: InboxPage;
  /** For news of a direct marketplace conversation, which is in a list of its own. */
  isDirect?: boolean;
}

type InboxParams = InboxOpening | undefined;

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Nfts: InboxParams;
    ChatScreen: InboxParams;
    CreateGroup: undefined;
  }
}

const inbox = { load: async () => (await import('./ChatScreen')).ChatScreen };

export const routes: Routes = {
  [screens.nfts]: inbox,
  [screens.chatScreen]: inbox,
  [screens.createGroup]: { load: async () => (await import('./NewGroupScreen')).NewGroupScreen },
};

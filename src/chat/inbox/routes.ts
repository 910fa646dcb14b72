import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { InboxPage } from './InboxChips';

/** `idGroup` is a group that the member has just left or deleted. */
type InboxParams = { idGroup?: string; page?: InboxPage } | undefined;

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Nfts: InboxParams;
    ChatScreen: InboxParams;
  }
}

const inbox = { load: async () => (await import('./ChatScreen')).ChatScreen };

export const routes: Routes = { [screens.nfts]: inbox, [screens.chatScreen]: inbox };

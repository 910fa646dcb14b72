/*
 * Declares what parameters the chat group routes take and how their screens are loaded. Each
 * screen is imported on demand, so its module is not evaluated before `load` is called.
 */
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges these entries into the shared interface, which types the parameters by route name.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChatJoinGroup: { code: string };
    GroupAdmin: { roomId: string };
    GroupInfoScreen: { roomId: string };
    /**
     * Callers may leave out the room or the parameters altogether, so the screen has to cope with
     * neither.
     */
    MediaFileAndLinkScreen: { roomInfo?: RoomDetail } | undefined;
    Doc: undefined;
    Link: undefined;
  }
}

export const routes: Routes = {
  [screens.chatJoinGroup]: { load: async () => (await import('./JoinGroupScreen')).JoinGroupScreen },
  [screens.groupAdmin]: { load: async () => (await import('./admin/GroupAdminScreen')).GroupAdminScreen },
  [screens.groupInfoScreen]: { load: async () => (await import('./older/GroupInfoScreen')).GroupInfoScreen },
  [screens.mediaFileAndLinkScreen]: {
    load: async () => (await import('./older/media/MediaFileAndLinkScreen')).MediaFileAndLinkScreen,
  },
  [screens.doc]: { load: async () => (await import('./older/media/placeholderPages')).DocPage },
  [screens.link]: { load: async () => (await import('./older/media/placeholderPages')).LinkPage },
};

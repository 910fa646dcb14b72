/*
 * Ties each chat route to its parameters and its screen. The parameter types are merged into the
 * shared `RouteParams`, while `routes` maps screen names to loaders that import a screen's module
 * only when called.
 */
import type { RoomDoc } from '@/chat/documents/RoomDoc';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

interface RoomParams {
  idRoom: string | number;
  /** Called after the room has gone back. */
  callback?: () => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChatMessages: RoomParams;
    /**
     * Either an id or a whole document arrives, so a reader must check which before using
     * `idRoom`.
     */
    GroupChatMessage: RoomParams | { chat: RoomDoc };
    ChatSharedContent: { roomId: string };
    ChatStarred: { roomId: string; isGroup?: boolean };
    ChatWallpaper: { roomId: string; current?: string };
  }
}

/**
 * A static import of a screen here would load its module together with the route table.
 */
export const routes: Routes = {
  [screens.chatMessages]: { load: async () => (await import('./ChatRoom')).PrivateChatScreen },
  [screens.GroupChatMessage]: { load: async () => (await import('./ChatRoom')).GroupChatScreen },
  [screens.chatSharedContent]: {
    load: async () => (await import('./side/SharedContentScreen')).SharedContentScreen,
  },
  [screens.chatStarred]: {
    load: async () => (await import('./side/StarredMessagesScreen')).StarredMessagesScreen,
  },
  [screens.chatWallpaper]: {
    load: async () => (await import('./side/WallpaperPickerScreen')).WallpaperPickerScreen,
    // The screen plays its own entrance, over the one before.
    options: {
      presentation: 'transparentModal',
      animation: 'fade',
      contentStyle: { backgroundColor: 'transparent' },
    },
  },
};

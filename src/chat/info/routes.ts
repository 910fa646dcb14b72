import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChatInfo: {
      roomId: string;
      isGroup: boolean;
      /** As the opener holds it, to be drawn at once. */
      room?: RoomDetail | ChatRoomSummary;
      /** Comes from the open chat, so its lock has been passed. */
      isUnlocked?: boolean;
    };
  }
}

export const routes: Routes = {
  [screens.chatInfo]: { load: async () => (await import('./ChatInfoScreen')).ChatInfoScreen },
};

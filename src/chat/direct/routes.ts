import type { ChatUserDoc } from '@/chat/documents/ChatUserDoc';
import type { PinnedPage } from '@/chat/room/history/historyApi';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/** What the screens read of a `ConversationDoc` or of its archive copy. */
interface OpenedConversation {
  /** The peer's user id. */
  id: string;
  receiver?: ChatUserDoc;
  displayName?: string;
  archiveAt?: Date;
}

export interface PinnedInRoom {
  idRoom: string;
  isGroup?: boolean;
  /** The first page, when the opener holds it. */
  pinedMessages?: PinnedPage;
  /** Called after the screen has gone back. */
  callback?: () => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ZibboChatMessages: { chat: OpenedConversation };
    PinnedMessage: PinnedInRoom | { chat: OpenedConversation; isZibbo: true };
    PinnedGroupMessage: { chat: { id: string } };
  }
}

export const routes: Routes = {
  [screens.zibboChatMessages]: {
    load: async () => (await import('./room/ZibboChatMessages')).ZibboChatMessages,
  },
  [screens.pinnedMessage]: { load: async () => (await import('./pinned/PinnedMessage')).PinnedMessage },
  [screens.pinnedGroupMessage]: {
    load: async () => (await import('./pinned/PinnedGroupMessage')).PinnedGroupMessage,
  },
};

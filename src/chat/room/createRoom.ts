import type { ChatMessage } from '@/chat/core/ChatMessage';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';
import type { Untold } from '@/lib/useUntold';

import { createTray } from './attachments/createTray';
import { createDraft } from './composer/createDraft';
import { createExtras } from './history/createExtras';
import { createHistory } from './history/createHistory';
import { createReadMark } from './history/createReadMark';
import { peerOf } from './history/RoomDetail';
import { createSendQueue } from './queue/createSendQueue';

/** Lets one modal layer leave before the next comes. */
const PANEL_GAP_MS = 350;

/** What lies over the room. There is one at a time. */
export type Panel =
  | { kind: 'actions' | 'forward' | 'viewer' | 'reactions'; message: ChatMessage }
  | { kind: 'draw'; uri: string }
  | { kind: 'avatar'; uri: string }
  | { kind: 'poll' | 'scheduled' | 'stickers' | 'place' | 'live' | 'store' };

export type RoomCore = ReturnType<typeof createRoomCore>;
export type Room = ReturnType<typeof createRoom>;

function createRoomCore(roomId: string, meId: string, isGroup: boolean) {
  const readMark = createReadMark(roomId);
  const panel = createStore<Panel | null>(null);
  /** The look-ups that failed. Nothing on the screen speaks of them, so it has them repeated. */
  const failures = createEmitter<Untold>();
  const history = createHistory(roomId, failures, readMark.markSeen);
  let sendingCount = 0;

  async function loadPeer() {
    const detail = await history.loadDetail();
    return isGroup ? undefined : peerOf(detail, meId);
  }

  return {
    roomId,
    meId,
    isGroup,
    readMark,
    failures,
    history,
    extras: createExtras(roomId, isGroup, failures, loadPeer),
    tray: createTray(roomId, meId),
    draft: createDraft(roomId),
    isSending: () => sendingCount > 0,
    /** For what the member does to a message. */
    async whileSent<Result>(sending: Promise<Result>): Promise<Result> {
      sendingCount += 1;
      return sending.finally(() => void (sendingCount -= 1));
    },
    highlightedId: createStore<string | null>(null),
    /** Asks the list to show the message at an index, or its newest end. */
    scrolls: createEmitter<number | 'newest'>(),
    panel,
    closePanel: () => panel.set(null),
    switchPanel(next: Panel) {
      panel.set(null);
      setTimeout(() => panel.set(next), PANEL_GAP_MS);
    },
  };
}

/**
 * All the state of one open room, in small stores. Each view follows only its own, which is why a
 * keystroke or an opening sheet redraws no bubble.
 */
export function createRoom(roomId: string, meId: string, isGroup: boolean) {
  const core = createRoomCore(roomId, meId, isGroup);
  return { ...core, queue: createSendQueue(core) };
}

/** Those that were left while something was on its way from them, by id. */
export const leftRooms = createAccountStore(() => new Map<string, Room>());

/** Whoever comes back before the answer finds what they did as they left it, and sees it undone should it fail. */
export function enterRoom(roomId: string, meId: string, isGroup: boolean): Room {
  const left = leftRooms.get().get(roomId);
  return left?.isSending() ? left : createRoom(roomId, meId, isGroup);
}

/*
 * Chooses the screen that a room's info, call and meeting buttons lead to, and builds its
 * parameters. Each function reads the room's history state at the moment it runs, so names,
 * pictures and messages are as last loaded. Only `confirmMeet` waits for the member's answer
 * before it navigates.
 */
import type { Room } from '@/chat/room/createRoom';
import { othersStoreOf, peerOf } from '@/chat/room/history/RoomDetail';
import { roomStrings } from '@/chat/room/roomStrings';
import { serverNow } from '@/core/http/serverClock';
import { getPack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { openStore } from '@/navigation/openStore';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';

export const openChatInfo = ({ roomId, isGroup, history }: Room) =>
  navigate(screens.chatInfo, { roomId, isGroup, room: history.state.get().detail, isUnlocked: true });

/** The store's page for its customer; the chat's info for everybody else. */
export function openInfoTarget(room: Room): void {
  const storeId = othersStoreOf(room.history.state.get().detail, room.meId);
  if (storeId) openStore(storeId);
  else openChatInfo(room);
}

export function call({ roomId, meId, isGroup, history }: Room, video: boolean): void {
  const { detail } = history.state.get();
  // `peerOf` may find nobody; the call then still opens, with an empty name and no picture.
  const { username, avatarUrl } = peerOf(detail, meId) ?? {};
  const peer = isGroup
    ? { name: detail?.name ?? '', avatarUrl: detail?.avatar }
    : { name: username ? `@${username}` : '', avatarUrl };
  navigate(screens.chatCall, { mode: 'outgoing', conversationId: roomId, video, isGroup, peer });
}

/** Whoever says "Start" second joins the one who was quicker. Else each would wait in a meeting of their own. */
export async function confirmMeet({ roomId, history }: Room): Promise<void> {
  const strings = getPack(roomStrings);
  // Taken before the dialog opens, and from the server's clock, because it is compared with the
  // messages' `createdAt`; a phone whose clock is wrong would misjudge which came later.
  const askedAt = serverNow();
  const starts = await confirmAlert({
    title: strings.meetStartTitle,
    message: strings.meetStartBody,
    cancelText: strings.meetCancel,
    confirmText: strings.meetStart,
  });
  if (!starts) return;
  // The state is read after the answer, so it includes messages that came while the dialog was
  // open. Asked at 12:00:00, a meeting message of 12:00:05 counts and one of 11:59:00 does not.
  const begun = history.state
    .get()
    .messages.find(({ meta, createdAt }) => meta?.meetingCode && Date.parse(createdAt) > askedAt)?.meta;
  // A meeting that has already ended gives no code, so a new one is started.
  const code = begun?.status === 'ended' ? undefined : begun?.meetingCode;
  navigate(screens.meeting, code ? { code } : { start: true, conversationId: roomId });
}

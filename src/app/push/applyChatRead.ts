/*
 * Marks the room named in the payload's data as read and, when a total comes along, brings the
 * unseen count in the store up to date.
 */
import { markRoomRead } from '@/chat/core/readState';
import { setUnseenChat } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { noteChatRead } from '@/core/store/unseenChat';
import { readId, readNumber, readRecord } from '@/lib/read';

/** The member read a room, here or on another device. */
export function applyChatRead(payload: unknown) {
  const { conversationId, unseenTotal } = readRecord(readRecord(payload).data);
  const roomId = readId(conversationId);
  if (!roomId) return;

  markRoomRead(roomId);
  // Without a total the room is still marked read, but the stored count stays as it was.
  if (unseenTotal == null) return;
  noteChatRead();
  store.dispatch(setUnseenChat(readNumber(unseenTotal) ?? 0));
}

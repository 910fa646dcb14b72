import { createLatest } from '@/lib/createLatest';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';

const taps = createLatest();

/**
 * Call before a private chat's room is asked for; afterwards the returned function tells whether it may open: the member
 * has neither gone elsewhere nor tapped anybody else since.
 */
export function watchChatTap(): () => boolean {
  const [isStillHere, tap] = [watchScreen(), taps.begin()];
  return () => isStillHere() && !tap.aborted;
}

/** Opens a private chat, unless it is no longer wanted. Without a room it rejects. */
export async function openRoomOnceKnown(request: Promise<{ id: string } | undefined>) {
  const isWanted = watchChatTap();
  const room = await request;
  if (!room) throw new Error('the chat has no room');
  if (isWanted()) navigate(screens.chatMessages, { idRoom: room.id });
}

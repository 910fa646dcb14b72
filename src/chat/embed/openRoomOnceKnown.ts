import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';

/** Opens a private chat, unless the member has gone elsewhere while its room was asked for. Without a room it rejects. */
export async function openRoomOnceKnown(request: Promise<{ id: string } | undefined>) {
  const isStillHere = watchScreen();
  const room = await request;
  if (!room) throw new Error('the chat has no room');
  if (isStillHere()) navigate(screens.chatMessages, { idRoom: room.id });
}

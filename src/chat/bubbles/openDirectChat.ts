import { watchChatTap } from '@/chat/embed/openRoomOnceKnown';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { getPack } from '@/i18n/usePack';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { bubbleStrings } from './bubbleStrings';

/** Unless the member has gone elsewhere, or tapped somebody else, while the room was asked for. */
export async function openDirectChat(userId: string): Promise<void> {
  if (!userId) return;
  const isWanted = watchChatTap();
  const room = await fetchPrivateRoom(userId).catch(() => undefined);
  if (!isWanted()) return;
  if (room) push(screens.chatMessages, { idRoom: room.id });
  else toast.show(getPack(bubbleStrings).openChatFailed);
}

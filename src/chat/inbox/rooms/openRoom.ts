/*
 * Takes the member from a room's summary to its message screen, where groups go to a separate one.
 */
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export function openRoom({ id, type }: ChatRoomSummary) {
  navigate(type === 'GROUP' ? screens.GroupChatMessage : screens.chatMessages, { idRoom: id });
}

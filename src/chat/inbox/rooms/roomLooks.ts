import { botText } from '@/chat/core/botText';
import { type ChatMessage, isDeletedFor, kindOf } from '@/chat/core/ChatMessage';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { daysSince } from '@/chat/core/daysSince';
import { quoteLabel } from '@/chat/core/quoteLabel';
import { writesToStore } from '@/chat/core/writesToStore';
import { timeOf } from '@/chat/room/history/messageList';
import { inOrder } from '@/core/format/inOrder';
import { localDate } from '@/i18n/localDate';
import type { Strings } from '@/i18n/mainStrings';

const DAYS_IN_WEEK = 7;

function summaryOf(message: ChatMessage, strings: Strings): string {
  const kind = kindOf(message);
  if (message.meta?.viewOnce) return kind === 'VIDEO' ? strings.viewOnceVideo : strings.viewOncePhoto;
  if (kind === 'CALL')
    return `📞 ${message.meta?.call?.video ? strings.chatVideoCall : strings.chatVoiceCall}`;
  return `${kind === 'POLL' ? '📊 ' : ''}${quoteLabel(message, strings)}`;
}

/** What was written to the member since does not hide behind a message that could not be sent. */
export const newestOf = (unsent: ChatMessage | undefined, last: ChatMessage | undefined) =>
  unsent && last && timeOf(last) > timeOf(unsent) ? last : (unsent ?? last);

/** Also a colleague in a store, whose words would pass for the buyer's. */
function namesSender({ type, ownerId, otherUser, lastMessage }: ChatRoomSummary, meId: string): boolean {
  if (type !== 'ZIBBO' || !otherUser) return type === 'GROUP';
  return !writesToStore(meId, ownerId, otherUser.id) && lastMessage?.senderId !== otherUser.id;
}

/** The last message, on one line. */
export function roomPreview(room: ChatRoomSummary, meId: string, strings: Strings): string {
  const { name, lastMessage } = room;
  if (!lastMessage) return strings.chatEmpty;
  if (isDeletedFor(lastMessage, meId)) return strings.message_deleted;
  if (lastMessage.isBotMessage) return botText(lastMessage, { meId, group: name }, strings);

  const other = namesSender(room, meId) ? lastMessage.sender?.username : undefined;
  const author = lastMessage.senderId === meId ? strings.chatYou : other;
  const summary = summaryOf(lastMessage, strings).replace(/\s+/g, ' ');
  // After an Arabic "You:", the closing mark of a Latin sentence would be drawn at its start.
  return author ? `${author}: ${inOrder(summary)}` : summary;
}

/** The time of day for today, the weekday within a week, else the date. */
export function roomTime(time: string | undefined, today: number, locale: string, strings: Strings): string {
  if (!time) return '';
  const date = localDate(time, locale);
  const daysAgo = daysSince(time, today);
  if (daysAgo <= 0) return date.format('HH:mm');
  if (daysAgo === 1) return strings.chatYesterday;
  return date.format(daysAgo < DAYS_IN_WEEK ? 'dddd' : 'D MMM');
}

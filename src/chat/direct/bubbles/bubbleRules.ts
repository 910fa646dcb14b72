import dayjs from 'dayjs';

import { type ChatMessage, isDeletedFor } from '@/chat/core/ChatMessage';
import type { StoredMessage } from '@/chat/documents/messageDocs';

export interface Deletion {
  isDeleted?: boolean;
  /** The member deleted it themselves. */
  isUserDelete?: boolean;
}

export function deletionOfStored(
  { isDeleteAll, deletedIds, senderId }: Pick<StoredMessage, 'isDeleteAll' | 'deletedIds' | 'senderId'>,
  userId: string,
): Deletion {
  const isHidden = deletedIds.includes(userId);
  return {
    isDeleted: isDeleteAll || isHidden,
    isUserDelete: isHidden || (isDeleteAll && senderId === userId),
  };
}

export function deletionOfMessage(message: ChatMessage, userId: string): Deletion {
  const isDeleted = isDeletedFor(message, userId);
  return {
    isDeleted,
    isUserDelete: isDeleted && (message.senderId === userId || message.deleteType !== 'all'),
  };
}

/** Stored attachments may carry a stock text, which is no caption. Typed on its own, it is a message like any other. */
export function captionOf(text: string, hasAttachment: boolean): string {
  return hasAttachment && text.includes('uploaded an attachment') ? '' : text;
}

/** `today` comes from `useToday`: at midnight, "16:24" becomes yesterday's. */
export function bubbleTime(time: Date | string | undefined, today: number): string {
  if (!time) return '';
  const date = dayjs(time);
  return date.format(date.isSame(today, 'day') ? 'HH:mm' : 'HH:mm DD/MM/YYYY');
}

const ATTACHED_TYPES = ['IMAGE', 'VIDEO', 'PDF', 'DOC'] as const;

export type AttachedType = (typeof ATTACHED_TYPES)[number];

/** Nothing for a type whose file these bubbles do not draw. */
export const attachedTypeOf = (type = '') => ATTACHED_TYPES.find((known) => known === type.toUpperCase());

/*
 * Reduces a message to one line of text. Deletion comes first, then a label for the message's
 * kind, and the plain text serves any kind that has no label.
 */
import { plainMentions } from '@/core/format/mentions';
import type { Strings } from '@/i18n/mainStrings';

import { kindOf, type QuotedMessage } from './ChatMessage';

/** The short text that stands for a message, in a quote or in the inbox. */
export function quoteLabel(
  message: Pick<QuotedMessage, 'content' | 'mediaType' | 'deleted'>,
  strings: Strings,
): string {
  if (message.deleted) return strings.message_deleted;
  const text = plainMentions(message.content);
  // A caption replaces the label of an image or a video only; the other kinds here ignore their
  // text.
  const labels: Record<string, string> = {
    IMAGE: text || `📷 ${strings.chatPhoto}`,
    VIDEO: text || `🎥 ${strings.chatVideo}`,
    AUDIO: `🎤 ${strings.chatVoiceMessage}`,
    PDF: `📄 ${strings.chatDocument}`,
    DOC: `📄 ${strings.chatDocument}`,
    STICKER: strings.chatSticker,
    GIF: 'GIF',
    POST: `🔗 ${strings.sharedPostLabel}`,
    MEETING: `🎥 ${strings.meetTitle}`,
    LOCATION: `📍 ${strings.plcChatLocation}`,
    STORE: `🏪 ${strings.plcChatStore}`,
    LIVE_LOCATION: `📍 ${strings.llvTitle}`,
  };
  return labels[kindOf(message)] ?? text;
}

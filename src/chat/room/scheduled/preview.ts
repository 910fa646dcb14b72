/*
 * Makes the short line of text that stands for a scheduled message in lists and toasts.
 */
import { kindOf } from '@/chat/core/ChatMessage';
import type { ScheduledMessage } from '@/chat/core/scheduledApi';
import { roomStrings } from '@/chat/room/roomStrings';
import { plainMentions } from '@/core/format/mentions';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';

export function preview({ payload }: ScheduledMessage): string {
  const common = getStrings();
  const strings = getPack(roomStrings);
  // Polls come first, whatever kind the payload has.
  if (payload.meta?.poll) return `📊 ${payload.meta.poll.question || strings.poll}`;
  const file = `📎 ${strings.attachment}`;
  const labels: Record<string, string> = {
    IMAGE: `📷 ${common.chatPhoto}`,
    VIDEO: `🎥 ${common.chatVideo}`,
    AUDIO: `🎙 ${common.chatVoiceMessage}`,
    PDF: file,
    DOC: file,
    FILE: file,
  };
  // Kinds without a label show their text, and an empty text gives way to the general word for a
  // message.
  return labels[kindOf(payload)] ?? (plainMentions(payload.content) || strings.message);
}

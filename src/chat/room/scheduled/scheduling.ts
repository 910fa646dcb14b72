import { chatFeatureError } from '@/chat/core/chatErrors';
import { kindOf } from '@/chat/core/ChatMessage';
import { newClientId } from '@/chat/core/newClientId';
import { scheduledApi, type ScheduledMessage } from '@/chat/core/scheduledApi';
import { roomStrings } from '@/chat/room/roomStrings';
import { mentionIdsOf, plainMentions } from '@/core/format/mentions';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { pickDateTime } from '@/platform/dateTimePicker';
import { toast } from '@/ui/toast';

const PRESET_AHEAD_MS = 300_000;
const MIN_AHEAD_MS = 61_000;

export const fetchPending = async (roomId: string) =>
  (await scheduledApi.list(roomId)).filter(({ status }) => status === 'pending');

export async function pickSendTime(): Promise<string | undefined> {
  const now = Date.now();
  const picked = await pickDateTime({
    mode: 'datetime',
    value: new Date(now + PRESET_AHEAD_MS),
    min: new Date(now + MIN_AHEAD_MS),
  });
  return picked?.toISOString();
}

/** Asks for a time, and tells whether the text is now waiting for it. */
export async function scheduleText(roomId: string, content: string): Promise<boolean> {
  try {
    const sendAt = await pickSendTime();
    if (!sendAt) return false;
    await scheduledApi.create(roomId, {
      content,
      mediaType: 'Text',
      mentionIds: mentionIdsOf(content),
      clientId: newClientId(),
      sendAt,
    });
    toast.show(getPack(roomStrings).scheduledDone);
    return true;
  } catch (error) {
    toast.show(chatFeatureError(error, getStrings()));
    return false;
  }
}

export function preview({ payload }: ScheduledMessage): string {
  const common = getStrings();
  const strings = getPack(roomStrings);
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
  return labels[kindOf(payload)] ?? (plainMentions(payload.content) || strings.message);
}

import { clamp, uniq } from 'es-toolkit';

import { type ChatMessage, kindOf } from '@/chat/core/ChatMessage';

const MAX_EMOJI_UNITS = 8;
const EMOJI_PARTS = /^(?:\p{Emoji}|\p{Emoji_Component}|(?=\p{Cn})\p{Extended_Pictographic}|\s)+$/u;
/** Digits, "#" and "*" are emoji parts too, but make no emoji by themselves. */
const PICTOGRAPH = /\p{Extended_Pictographic}|[\u{1F1E6}-\u{1F1FF}]|\u20E3/u;
const MAX_SHOWN_REACTIONS = 4;
export const MEDIA_WIDTH = 250;

export function isEmojiOnly(text = ''): boolean {
  const trimmed = text.trim();
  return trimmed.length <= MAX_EMOJI_UNITS && EMOJI_PARTS.test(trimmed) && PICTOGRAPH.test(trimmed);
}

export function summarizeReactions(reactions: Record<string, string>) {
  // Keys that are whole numbers are listed in ascending order.
  const emojis = Object.values(reactions);
  return { emojis: uniq(emojis).slice(0, MAX_SHOWN_REACTIONS), count: emojis.length };
}

export const imageHeightOf = (ratio: number) => Math.round(MEDIA_WIDTH / clamp(ratio, 0.62, 1.7));

const isPhotoOrVideo = (message: { mediaType?: string }) => ['IMAGE', 'VIDEO'].includes(kindOf(message));

/** The message's kind, with view-once media as a kind of their own. */
export const shapeOf = (message: ChatMessage) =>
  message.meta?.viewOnce && isPhotoOrVideo(message) ? 'VIEW_ONCE' : kindOf(message);

/** A picture that can stand for a photo or a video. */
export function thumbnailOf(message: Pick<ChatMessage, 'mediaType' | 'file' | 'fileThumb' | 'localUri'>) {
  if (!isPhotoOrVideo(message)) return undefined;
  return kindOf(message) === 'VIDEO'
    ? message.fileThumb
    : (message.localUri ?? message.fileThumb ?? message.file);
}

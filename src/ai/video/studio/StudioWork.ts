/*
 * Describes what the member has entered and turns it into an order for the video service.
 * `isReadyToGenerate` tells whether the open mode has what it needs, `sourcesOf` lists the files
 * to upload, and `buildOrder` joins their addresses with the other fields. The functions are pure,
 * so one work gives the same order each time.
 */
import type { AiVideoOrder } from '@/ai/video/aiJobs';
import type { AiVideoAspect, AiVideoMode, AiVideoRequest } from '@/ai/video/AiVideo';
import type { AiVoiceLang } from '@/ai/video/voiceLangOf';
import type { PostMusic } from '@/core/media/PostMusic';
import { cutText } from '@/lib/cutText';
import type { Id } from '@/lib/sameId';

import { type AiVideoSource, aspectOf } from './AiVideoSource';

export const MAX_NARRATION = 300;
export const MAX_MONTAGE_ITEMS = 20;
export const LENGTHS = [5, 10] as const;
export const ASPECTS = ['9:16', '1:1', '16:9'] as const;

/**
 * A single item is not yet a montage.
 */
const MIN_MONTAGE_ITEMS = 2;
/** A clip hardly longer than the short length counts as one. */
const MAX_SHORT_CLIP_SECONDS = 5.5;

/** All that the member has entered. Each mode keeps its own sources while another one is open. */
export interface StudioWork {
  mode: AiVideoMode;
  photo?: AiVideoSource;
  clip?: AiVideoSource;
  /**
   * The order is that of the montage. `useStudio` keeps the count within `MAX_MONTAGE_ITEMS`.
   */
  items: AiVideoSource[];
  productId?: Id;
  prompt: string;
  aspect: AiVideoAspect;
  durationSec: (typeof LENGTHS)[number];
  music: PostMusic | null;
  hasVoice: boolean;
  voiceText: string;
  voiceLang: AiVoiceLang;
  voiceGender: 'female' | 'male';
}

export function isReadyToGenerate({ mode, photo, clip, items, productId, prompt }: StudioWork): boolean {
  const hasPrompt = prompt.trim() !== '';
  switch (mode) {
    case 'animate':
      return photo !== undefined;
    case 'edit':
      return clip !== undefined && hasPrompt;
    case 'text':
      return hasPrompt;
    case 'product':
      return productId !== undefined;
    case 'montage':
      return items.length >= MIN_MONTAGE_ITEMS;
  }
}

/** The files that the mode needs on the server, in the member's order. */
export function sourcesOf({ mode, photo, clip, items }: StudioWork): AiVideoSource[] {
  // Goes first, as montage is the one mode with many sources and has no place in the lookup below.
  if (mode === 'montage') return items;
  const source = { animate: photo, edit: clip, text: undefined, product: undefined }[mode];
  return source ? [source] : [];
}

function lengthOf({ mode, clip, durationSec }: StudioWork): number {
  if (mode === 'montage') return 10;
  if (mode !== 'edit') return durationSec;
  // A clip of 5.5 seconds orders 5, one of 5.6 orders 10. An unknown length, undefined or 0,
  // orders 10 as well.
  return clip?.duration && clip.duration <= MAX_SHORT_CLIP_SECONDS ? 5 : 10;
}

function musicOf({ music }: StudioWork): Partial<AiVideoRequest> {
  if (!music?.trackId) return {};
  // A start of -3 becomes 0, and so does a missing or unreadable one, because NaN falls through to
  // 0.
  return { musicTrackId: music.trackId, musicStartSec: Math.max(0, Number(music.startSec) || 0) };
}

function voiceOf({ hasVoice, voiceText, voiceLang, voiceGender }: StudioWork): Partial<AiVideoRequest> {
  // Trimmed before it is cut, so that spaces at the front do not use up any of the 300 characters.
  const text = cutText(voiceText.trim(), MAX_NARRATION);
  return hasVoice && text ? { voiceText: text, voiceLang, voiceGender } : {};
}

/** `urls` are the addresses of `sourcesOf`, in the same order. */
export function buildOrder(work: StudioWork, urls: string[]): AiVideoOrder {
  // Spreading false or an empty string adds no key, so a blank prompt or a field of another mode
  // is left out of the order, not sent empty.
  const { mode, clip, aspect, prompt, productId } = work;
  return {
    mode,
    aspect: mode === 'edit' && clip ? aspectOf(clip) : aspect,
    durationSec: lengthOf(work),
    ...(prompt.trim() && { prompt: prompt.trim() }),
    ...((mode === 'montage' || mode === 'animate') && { imageUrls: urls }),
    ...(mode === 'edit' && { videoUrl: urls[0] }),
    ...(mode === 'product' && productId !== undefined && { productId }),
    ...musicOf(work),
    ...voiceOf(work),
  };
}

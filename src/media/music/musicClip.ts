import { clamp } from 'es-toolkit';

import type { PostMusic } from '@/core/media/PostMusic';

import type { MusicTrack } from './MusicTrack';

export const MUSIC_CLIP_SECONDS = 15;
export const CLIP_LENGTHS = [5, 10, 15, 30] as const;

/** What the member sets in the trim step. Volumes run from 0 to 1. */
export interface MusicClip {
  startSec: number;
  clipSec: number;
  musicVolume: number;
  originalVolume: number;
}

export interface MusicTarget {
  isVideo: boolean;
  mediaDurationSec?: number;
  initial?: PostMusic | null;
}

const twoDecimals = (volume: number) => Math.round(volume * 100) / 100;

export const startOf = ({ durationSec }: MusicTrack, { startSec, clipSec }: MusicClip) =>
  clamp(startSec, 0, Math.max(0, durationSec - clipSec));

/** A video's clip is as long as the video. Earlier choices carry over, the start only for the same track. */
export function initialClip(trackId: number, { isVideo, mediaDurationSec, initial }: MusicTarget): MusicClip {
  return {
    startSec: initial?.trackId === trackId ? (initial.startSec ?? 0) : 0,
    clipSec: (isVideo ? mediaDurationSec : initial?.durationSec) || MUSIC_CLIP_SECONDS,
    musicVolume: initial?.musicVolume ?? 1,
    originalVolume: initial?.keepOriginal ? (initial.originalVolume ?? 1) : 0,
  };
}

/** Without a clip, the track plays from its start at full volume. */
export function toPostMusic(
  track: MusicTrack,
  isVideo = false,
  clip = initialClip(track.id, { isVideo }),
): PostMusic {
  const { id, title, artist, attribution } = track;
  const keepOriginal = isVideo && clip.originalVolume > 0.01;
  const hasOwnLength = !isVideo && clip.clipSec !== MUSIC_CLIP_SECONDS && clip.clipSec >= CLIP_LENGTHS[0];
  return {
    trackId: id,
    startSec: Math.round(startOf(track, clip)),
    title,
    artist,
    attribution,
    ...(isVideo && { keepOriginal }),
    ...(keepOriginal && { originalVolume: twoDecimals(clip.originalVolume) }),
    ...((keepOriginal || clip.musicVolume < 0.99) && { musicVolume: twoDecimals(clip.musicVolume) }),
    ...(hasOwnLength && { durationSec: Math.round(clip.clipSec) }),
  };
}

/** How far through the clip the player is, or null when it has left the clip and must go back. */
export function clipProgress(seconds: number, startSec: number, clipSec: number): number | null {
  return seconds >= startSec + clipSec || seconds < startSec - 1 ? null : (seconds - startSec) / clipSec;
}

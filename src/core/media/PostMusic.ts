import { readNumber, readRecord, readText } from '@/lib/read';

/** The music chosen for one photo or video. */
export interface PostMusic {
  trackId: number;
  /** Where the clip starts in the track. */
  startSec?: number;
  title?: string;
  artist?: string;
  attribution?: string;
  /** The video's own sound stays audible, at `originalVolume`. */
  keepOriginal?: boolean;
  originalVolume?: number;
  /** From 0 to 1, and 1 when absent. */
  musicVolume?: number;
  /** The length of the clip under a photo, when it is not the usual 15 seconds. */
  durationSec?: number;
}

export function readTrackId(value: unknown): number | undefined {
  const id = readNumber(value) ?? 0;
  return Number.isInteger(id) && id > 0 ? id : undefined;
}

/** Music that names no real track counts as none. The other members travel on as they came. */
export function readPostMusic(value: unknown): PostMusic | undefined {
  const music = readRecord(value);
  const trackId = readTrackId(music.trackId);
  return trackId
    ? { ...music, trackId, title: readText(music.title), artist: readText(music.artist) }
    : undefined;
}

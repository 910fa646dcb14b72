/*
 * Turns untyped track data into a MusicTrack, and answers which address of a track to play and
 * whether it meets a search. Reading goes field by field: a missing title or artist becomes an
 * empty text and a missing number of seconds becomes 0, so one bad field does not lose the track.
 */
import { readTrackId } from '@/core/media/PostMusic';
import { matcherFor } from '@/lib/matcherFor';
import { readList, readNumber, readRecord, readText } from '@/lib/read';

export interface MusicTrack {
  id: number;
  title: string;
  artist: string;
  genre?: string;
  durationSec: number;
  /** A locked track comes without it. */
  url?: string;
  previewUrl?: string;
  isPremium: boolean;
  /** Premium, and not yet paid for by this member. */
  locked: boolean;
  priceRavud: number;
  /** Posts that used it in the last 14 days. */
  usageCount?: number;
  license?: string;
  licenseUrl?: string;
  attribution?: string;
}

export function readMusicTrack(value: unknown): MusicTrack | undefined {
  const raw = readRecord(value);
  const id = readTrackId(raw.id);
  // An id of 0 counts as missing too, as it names no track.
  if (!id) return undefined;
  return {
    id,
    title: readText(raw.title) ?? '',
    artist: readText(raw.artist) ?? '',
    genre: readText(raw.genre),
    durationSec: readNumber(raw.durationSec) ?? 0,
    url: readText(raw.url),
    previewUrl: readText(raw.previewUrl),
    isPremium: Boolean(raw.isPremium),
    locked: Boolean(raw.locked),
    priceRavud: readNumber(raw.priceRavud) ?? 0,
    usageCount: readNumber(raw.usageCount),
    license: readText(raw.license),
    licenseUrl: readText(raw.licenseUrl),
    attribution: readText(raw.attribution),
  };
}

/** The tracks of a list that can be played or bought. */
export const readMusicTracks = (value: unknown): MusicTrack[] =>
  readList(value, readMusicTrack).filter(({ url, previewUrl, isPremium }) => url || previewUrl || isPremium);

/**
 * The full track wins over its preview. A premium track may have neither, and then this is
 * undefined.
 */
export const playableUrlOf = ({ url, previewUrl }: MusicTrack) => url ?? previewUrl;

export function matchesFilter(
  { title, artist, genre }: MusicTrack,
  filter: { q: string; genre?: string },
): boolean {
  // Without a genre in the filter every track passes. Otherwise case is ignored, and a track that
  // has no genre fails.
  const isOfGenre = !filter.genre || genre?.toLowerCase() === filter.genre.toLowerCase();
  return isOfGenre && matcherFor(filter.q)(title, artist);
}

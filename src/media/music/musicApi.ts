/*
 * Talks to the music endpoints and turns each answer into typed values, so that callers never see
 * raw data. Requests go through mainApi, unwrapData takes the payload out, and a reader from here
 * or MusicTrack checks it entry by entry. Errors reach the caller, except where fetchMusicTrack
 * has another way to find its track.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { requireRecord } from '@/core/http/requireRecord';
import { apiPath } from '@/lib/apiPath';
import type { Page } from '@/lib/createPager';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { type MusicTrack, readMusicTrack, readMusicTracks } from './MusicTrack';

const SOUND_POSTS_PER_PAGE = 30;
const UNLOCK_TIMEOUT_MS = 20_000;

export type MusicSort = 'default' | 'trending' | 'new';

interface TrackQuery {
  q?: string;
  genre?: string;
  sort?: MusicSort;
  limit?: number;
  offset?: number;
}

export interface SoundPost {
  id: string;
  thumb?: string;
  isVideo: boolean;
  likes: number;
  content?: string;
}

export async function fetchMusicTracks({ q, sort, ...query }: TrackQuery = {}): Promise<MusicTrack[]> {
  // Blank search text and the default order become undefined, so neither is passed on as a value.
  const params = { ...query, q: q?.trim() || undefined, sort: sort === 'default' ? undefined : sort };
  return readMusicTracks(unwrapData(await mainApi.get('music/tracks', { params })));
}

export async function fetchMusicGenres(): Promise<string[]> {
  return readList(unwrapData(await mainApi.get('music/genres')), (entry) =>
    readText(readRecord(entry).genre),
  );
}

/** A track that cannot be read by itself is looked for in the default list. */
export async function fetchMusicTrack(id: number): Promise<MusicTrack | null> {
  // Kept until the list has been tried, so that the first error can still be thrown if the track
  // is not there.
  let failure: unknown;
  try {
    const found = readMusicTrack(unwrapData(await mainApi.get(apiPath`music/tracks/${id}`)));
    if (found) return found;
  } catch (error) {
    // A 404 says that the track is gone, so null comes back without a look in the list.
    if (readFailure(error).status === 404) return null;
    failure = error;
  }
  const listed = (await fetchMusicTracks()).find((entry) => entry.id === id);
  // Null is left for a track that was answered without an error but could not be read, and is not
  // listed either.
  if (!listed && failure) throw failure;
  return listed ?? null;
}

function readSoundPost(value: unknown): SoundPost | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    thumb: readText(raw.thumb),
    isVideo: Boolean(raw.isVideo),
    likes: readNumber(raw.likes) ?? 0,
    content: readText(raw.content),
  };
}

export async function fetchSoundPosts(id: number, page = 1): Promise<Page<SoundPost>> {
  const params = { page, limit: SOUND_POSTS_PER_PAGE };
  const { list, pagination } = readRecord(
    unwrapData(await mainApi.get(apiPath`music/tracks/${id}/posts`, { params })),
  );
  const { total, lastPage } = readRecord(pagination);
  const items = readList(list, readSoundPost);
  // Without a total, the count of this page stands in. Without a last page, 1 is assumed, so page
  // 1 reports no more; page 2 of 3 reports more.
  return { items, total: readNumber(total) ?? items.length, hasMore: page < (readNumber(lastPage) ?? 1) };
}

export async function unlockMusicTrack(id: number): Promise<{ unlocked: boolean; url?: string }> {
  const answer = await mainApi.post(apiPath`music/tracks/${id}/unlock`, {}, { timeoutMs: UNLOCK_TIMEOUT_MS });
  const { unlocked, url } = requireRecord(unwrapData(answer));
  // Nothing but a literal true counts as unlocked; 1 or 'true' does not.
  return { unlocked: unlocked === true, url: readText(url) };
}

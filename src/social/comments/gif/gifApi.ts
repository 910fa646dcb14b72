/*
 * Fetches one page of GIFs or stickers through the app's own server and reads the answer field by
 * field into `GifPage`. Statuses that mean there is no provider become `GifUnavailable`, so that
 * the grid can tell them from other errors.
 */
import { mainApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { readFailure } from '@/core/http/readFailure';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 15_000;

export type GifKind = 'gifs' | 'stickers';

export interface GifItem {
  id: string;
  url: string;
  /** A lighter rendition. */
  preview?: string;
  title?: string;
  width: number;
  height: number;
}

export interface GifPage {
  items: GifItem[];
  nextOffset: number | null;
}

/** The server has no GIF provider at the moment. */
export class GifUnavailable extends CodedError {}

/**
 * An entry needs an id and an address to be of use; without either it gives undefined. A missing
 * size becomes 0, so whoever divides by the width must allow for that.
 */
function readGif(value: unknown): GifItem | undefined {
  const gif = readRecord(value);
  const id = readId(gif.id);
  const url = readText(gif.url);
  if (!id || !url) return undefined;
  return {
    id,
    url,
    preview: readText(gif.preview),
    title: readText(gif.title),
    width: readNumber(gif.width) ?? 0,
    height: readNumber(gif.height) ?? 0,
  };
}

/** A blank query gives what is trending. */
export async function fetchGifs(query: string, offset = 0, kind: GifKind = 'gifs'): Promise<GifPage> {
  const q = query.trim();
  // " wow " with stickers gives "gif/stickers/search", and a blank query for GIFs gives
  // "gif/trending".
  const path = `gif/${kind === 'stickers' ? 'stickers/' : ''}${q ? 'search' : 'trending'}`;
  try {
    const answer = await mainApi.get(path, { params: q ? { q, offset } : { offset }, timeoutMs: TIMEOUT_MS });
    const { items, nextOffset } = readRecord(unwrapData(answer));
    return { items: readList(items, readGif), nextOffset: readNumber(nextOffset) ?? null };
  } catch (error) {
    const failure = readFailure(error);
    const isUnavailable = failure.status === 503 || failure.status === 404;
    // Other errors are thrown on unchanged, with their own details.
    throw isUnavailable ? new GifUnavailable('GIF_UNAVAILABLE', failure) : error;
  }
}

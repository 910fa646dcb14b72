/*
 * Fetches the trending hashtags, optionally for a country, and reads the untyped answer into a
 * local and a global list. Missing fields become null, or 0 for a post count, so callers need no
 * checks of their own.
 */
import { mainApi } from '@/core/http/apiClient';
import { readList, readNumber, readRecord, readText } from '@/lib/read';

const TIMEOUT_MS = 15_000;

export interface TrendTag {
  /** Without its "#". */
  tag: string;
  posts: number;
}

export interface TrendsResult {
  /** The country that the server ranked for. */
  country: string | null;
  local: TrendTag[];
  global: TrendTag[];
}

/**
 * An entry without a tag yields undefined instead of a TrendTag, as it could be neither shown nor
 * opened.
 */
function readTrendTag(value: unknown): TrendTag | undefined {
  const sent = readRecord(value);
  const tag = readText(sent.tag);
  return tag ? { tag, posts: readNumber(sent.posts) ?? 0 } : undefined;
}

export async function fetchTrends(country?: string): Promise<TrendsResult> {
  const answer = await mainApi.get('post/hashtags/trending', { params: { country }, timeoutMs: TIMEOUT_MS });
  // The payload sits under "data" in the answer, hence the two reads.
  const data = readRecord(readRecord(answer).data);
  return {
    country: readText(data.country) ?? null,
    local: readList(data.local, readTrendTag),
    global: readList(data.global, readTrendTag),
  };
}

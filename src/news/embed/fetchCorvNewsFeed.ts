/*
 * Fetches one page of the news feed and reads the untyped answer into articles.
 */
import { mainApi } from '@/core/http/apiClient';
import { readList, readNumber, readRecord, readRows, unwrapData } from '@/lib/read';

import { readArticle } from './CorvNewsArticle';

const TIMEOUT_MS = 15_000;
/** A shorter page is the last one. */
export const PAGE_SIZE = 20;

interface FeedRequest {
  country?: string | null;
  scope?: 'local' | 'world';
  page?: number;
}

export async function fetchCorvNewsFeed({ country, scope = 'local', page = 1 }: FeedRequest = {}) {
  // An empty country becomes undefined, just like null.
  const params = { country: country || undefined, scope, page };
  const answer = readRecord(
    unwrapData(await mainApi.get('corvnews/feed', { params, timeoutMs: TIMEOUT_MS })),
  );
  // The rows for hasMore are counted apart from the articles, so a row that readArticle refuses
  // does not shorten the count: 20 rows promise another page, 19 do not.
  return {
    items: readList(answer.items, readArticle),
    page: readNumber(answer.page) || 1,
    hasMore: readRows(answer.items, () => null).length >= PAGE_SIZE,
  };
}

/*
 * Fetches one page of posts matching a text and works out whether another page follows.
 */
import { mainApi } from '@/core/http/apiClient';
import type { Page } from '@/lib/createPager';
import { readList, readNumber, readRecord } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

const PAGE_SIZE = 24;
const TIMEOUT_MS = 20_000;

export async function searchPosts(query: string, page = 1, signal?: AbortSignal): Promise<Page<Post>> {
  // NFC makes an "é" typed as letter plus accent the same query as the single character.
  const answer = await mainApi.get('post/search', {
    params: { q: query.normalize('NFC'), page, limit: PAGE_SIZE },
    timeoutMs: TIMEOUT_MS,
    signal,
  });
  const { list, pagination } = readRecord(readRecord(answer).data);
  const items = readList(list, readPost);
  const lastPage = readNumber(readRecord(pagination).lastPage);
  // The server's last page decides when it is given. Otherwise a full page suggests more: 24 posts
  // mean yes, 23 mean the end.
  return { items, hasMore: lastPage ? page < lastPage : items.length >= PAGE_SIZE };
}

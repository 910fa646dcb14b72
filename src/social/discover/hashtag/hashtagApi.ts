/*
 * Fetches hashtags and their posts. Each answer is unwrapped, its list is taken from the field
 * that request uses, and the entries go through a reader that can turn them down. A failed request
 * is not caught here, so the caller has to handle the rejection.
 */
import { Fennik } from '@/core/api/Fennik';
import { normHashtag } from '@/core/format/hashtags';
import type { Page } from '@/lib/createPager';
import { readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

export interface Hashtag {
  hashTagName: string;
  numberOfPosts: number;
}

function readHashtag(value: unknown): Hashtag | undefined {
  const sent = readRecord(value);
  // Either field may carry the name. An entry left without one after trimming is rejected, while a
  // missing count just becomes 0.
  const hashTagName = (readText(sent.name) ?? readText(sent.hashTagName))?.trim();
  return hashTagName ? { hashTagName, numberOfPosts: readNumber(sent.numberOfPosts) ?? 0 } : undefined;
}

export async function fetchHashtags(term: string): Promise<Hashtag[]> {
  const data = unwrapData(await Fennik.FennikHashTags(normHashtag(term)));
  // The answer may hold the entries under `list` or be the list itself.
  return readList(readRecord(data).list ?? data, readHashtag);
}

export async function fetchTrendingHashtags(): Promise<Hashtag[]> {
  return readList(readRecord(unwrapData(await Fennik.getTrendingHashtag())).items, readHashtag);
}

/** All of a tag's posts come in one answer. */
export async function fetchHashtagPosts(tag: string): Promise<Page<Post>> {
  const answer = tag ? await Fennik.getHastagRelatedPost(tag) : undefined;
  return { items: readList(readRecord(unwrapData(answer)).posts, readPost), hasMore: false };
}

/*
 * Asks the server for people, posts and hashtags and turns the answers into matches that one list
 * can show. Entries are read as unknown values: readRow takes the parts that people and posts
 * share, and the two readers add the kind, the key and what is needed to open the match. Hashtags
 * come already typed and are only wrapped.
 */
import { Fennik } from '@/core/api/Fennik';
import { plainText } from '@/core/format/mentions';
import { cleanProfileUrl } from '@/core/format/urls';
import { firstText, readId, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { fetchHashtags, fetchTrendingHashtags, type Hashtag } from '@/social/discover/hashtag/hashtagApi';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

const MAX_TRENDING = 10;

interface Row {
  key: string;
  title: string;
  handle?: string;
  pictureUrl: string;
}

export type SearchMatch =
  | (Row & { kind: 'user'; userId: string })
  | (Row & { kind: 'post'; post: Post })
  | { kind: 'hashtag'; key: string; hashtag: Hashtag };

function readRow(value: unknown): Omit<Row, 'key'> {
  const match = readRecord(value);
  const username = readText(match.username);
  // The first text found wins, so a person without a name is titled by the username.
  const title = plainText(firstText(match.name, match.fullName, username, match.content));
  return {
    title,
    handle: username && username !== title ? `@${username}` : undefined,
    pictureUrl:
      readText(match.fileUrl) ??
      cleanProfileUrl(firstText(match.avatarUrl, readRecord(match.createByUser).avatarUrl)),
  };
}

function readUserMatch(value: unknown): SearchMatch | undefined {
  const userId = readId(readRecord(value).id);
  // The prefix keeps keys apart in the mixed list, where a user and a post may both have the id 5.
  return userId ? { ...readRow(value), kind: 'user', key: `user:${userId}`, userId } : undefined;
}

function readPostMatch(value: unknown): SearchMatch | undefined {
  const post = readPost(value);
  return post && { ...readRow(value), kind: 'post', key: `post:${post.id}`, post };
}

export async function searchPeople(term: string): Promise<SearchMatch[]> {
  const { users, posts } = readRecord(unwrapData(await Fennik.searchPeopleAndPosts(term.replace(/^@/, ''))));
  // People come before posts, whatever order the answer has.
  return [...readList(users, readUserMatch), ...readList(posts, readPostMatch)];
}

export async function searchHashtags(term: string): Promise<SearchMatch[]> {
  return (await fetchHashtags(term)).map((hashtag) => ({
    kind: 'hashtag',
    key: hashtag.hashTagName,
    hashtag,
  }));
}

export async function fetchTrendingNames(): Promise<string[]> {
  return (await fetchTrendingHashtags()).slice(0, MAX_TRENDING).map(({ hashTagName }) => hashTagName);
}

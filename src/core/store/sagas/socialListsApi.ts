/*
 * Loads profiles, media, followers, followings and chat users, and turns raw answers into typed
 * records. Apart from the own profile, requests go through getData, which checks the status and
 * unwraps the data before small readers pick out the fields. Failures leave as thrown errors, for
 * the caller to handle.
 */
import { GetProfileMe } from '@/core/api/App';
import type { QueryParams } from '@/core/http/apiClient';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import type {
  FollowingRequest,
  MediaPost,
  MediaRequest,
  MemberPageRequest,
} from '@/core/store/slices/fennikUserActions';
import type { PageNumbers } from '@/core/store/slices/pageNumbers';
import { type Member, readMember } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readRecord, type UnknownRecord, unwrapData } from '@/lib/read';
import type { Id } from '@/lib/sameId';

import { apiCall } from './apiCall';

const FOLLOWERS_PER_PAGE = 50;
const FOLLOWINGS_PER_PAGE = 30;
const CHAT_USERS_LIMIT = 50;

/** Any status but 200 is a failure, a 201 or a 204 too. */
async function getData(path: string, params?: QueryParams): Promise<UnknownRecord> {
  // The base URL and the path are joined as they are, with no slash put between them.
  const { status, data } = await apiCall({ reqParams: { method: 'GET', url: FennikBaseUrl + path, params } });
  if (status !== 200) throw new Error(`${path} answered with status ${status}`);
  return readRecord(readRecord(data).data);
}

function readPageNumbers(value: unknown): PageNumbers {
  const { currentPage, lastPage } = readRecord(value);
  return { currentPage: readNumber(currentPage), lastPage: readNumber(lastPage) };
}

function readMediaPost(value: unknown): MediaPost | undefined {
  const post = readRecord(value);
  // The id from readId replaces the raw one, and a post without one comes out as undefined.
  const id = readId(post.id);
  return id ? { ...post, id } : undefined;
}

/**
 * Throws when there is no readable user, so callers can rely on user being there.
 */
function readProfile(data: unknown): { user: Member } {
  const user = readMember(readRecord(data).user);
  if (!user) throw new Error('The answer holds no profile');
  return { user };
}

export async function fetchProfile({ user_id }: { user_id: Id }) {
  // Asked before the request leaves, not after the answer; if the load fails, hear is not called.
  const hear = memberChanges.ask();
  const profile = readProfile(await getData(apiPath`user/${user_id}`));
  hear([profile.user]);
  return profile;
}

/**
 * Does not pass through getData, so its strict check for 200 is not made here, nor is hear called.
 */
export const fetchOwnProfile = async (deviceId: string) =>
  readProfile(unwrapData(await GetProfileMe({ deviceId })));

export async function fetchMedia({ user_id, page_number, limit }: MediaRequest) {
  const data = await getData(apiPath`post/media-files/${user_id}`, { page: page_number, limit });
  return { posts: readList(data.posts, readMediaPost), pagination: readPageNumbers(data.pagination) };
}

export async function fetchFollowers({ user_id, page_number }: MemberPageRequest) {
  const hear = memberChanges.ask();
  const data = await getData(apiPath`user/follow/${user_id}/followers`, {
    page: page_number,
    limit: FOLLOWERS_PER_PAGE,
  });
  const followers = readList(data.followers, readMember);
  hear(followers);
  return { followers, pagination: readPageNumbers(data.pagination) };
}

async function fetchFollowingPage({ user_id, page_number, search }: FollowingRequest) {
  const hear = memberChanges.ask();
  // An empty search becomes undefined, which leaves searchKey out of the query altogether.
  const data = await getData(apiPath`user/follow/${user_id}/followings`, {
    searchKey: search || undefined,
    page: page_number,
    limit: FOLLOWINGS_PER_PAGE,
  });
  const followings = readList(data.followings, readMember);
  hear(followings);
  return { followings, pagination: readPageNumbers(data.pagination) };
}

/**
 * With isShort set, a request for page 3 also fetches page 2 and puts it in front. At 30 to a
 * page, one removal moves the 61st member to place 60, so page 3 alone would miss them. Members
 * already shown come back a second time, so the reducer must drop repeats; the pagination stays
 * that of page 3.
 */
export async function fetchFollowings(request: FollowingRequest) {
  const { followings, pagination } = await fetchFollowingPage(request);
  if (!request.isShort) return { followings, pagination };
  // Whoever was removed has moved a later one up, into the page before.
  const before = await fetchFollowingPage({ ...request, page_number: Number(request.page_number) - 1 });
  return { followings: [...before.followings, ...followings], pagination };
}

/** The endpoint takes no page number: it always answers the first matches. */
export async function fetchChatUsers({ search = '' }: { search?: string }) {
  const data = await getData('user/chat-users', { search, limit: CHAT_USERS_LIMIT });
  return { data: { users: readList(readRecord(unwrapData(data)).users, readMember) } };
}

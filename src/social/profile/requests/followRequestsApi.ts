/*
 * Reads the follow requests made to the signed-in member, sends the answers, and helps to clear up
 * an answer whose fate is unknown. For that, isWaiting looks for the request among those still
 * open, and followsMe looks for the signed-in member among those the person follows. Nothing is
 * caught here, so failures reach the caller.
 */
import { mainApi } from '@/core/http/apiClient';
import { requireList } from '@/core/http/requireRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { fetchFollowings } from '@/core/store/sagas/socialListsApi';
import { type Member, readMember } from '@/core/user/Member';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, unwrapData } from '@/lib/read';
import { sameId } from '@/lib/sameId';

export interface FollowRequest {
  id: string;
  /** The notification that announced the request. */
  notificationId?: string;
  user: Member;
}

/**
 * Fills the last place in the path when a request has no notification id.
 */
const NO_NOTIFICATION = '0';

function readFollowRequest(value: unknown): FollowRequest | undefined {
  const row = readRecord(value);
  const id = readId(row.id);
  const user = readMember(row.user);
  // A row without an id or a readable member gives undefined, while a missing notification id is
  // accepted.
  return id && user ? { id, user, notificationId: readId(row.notificationId) } : undefined;
}

export async function getFollowRequests(signal?: AbortSignal, read = readList): Promise<FollowRequest[]> {
  const answer = await mainApi.get('user/follow-request/me', { signal });
  return read(readRecord(unwrapData(answer)).followRequests, readFollowRequest);
}

/**
 * Reads with requireList and not the default: if an answer without a list passed for an empty one,
 * the request would look settled.
 */
export const isWaiting = async (requestId: string) =>
  (await getFollowRequests(undefined, requireList)).some(({ id }) => id === requestId);

/** Whether this person follows the signed-in member, who may have accepted them on another phone. */
export async function followsMe({ id }: Member): Promise<boolean> {
  const me = getCurrentUser();
  // Searching by username narrows the list, so one page is read. The search may also match other
  // names, hence the comparison by id below.
  const { followings } = await fetchFollowings({ user_id: id, page_number: 1, search: me?.username });
  return followings.some((followed) => sameId(followed.id, me?.id));
}

export const acceptFollowRequest = async (requestId: string, notificationId = NO_NOTIFICATION) =>
  unwrapData(await mainApi.put(apiPath`user/follow-request/accept/${requestId}/${notificationId}`, {}));

export const rejectFollowRequest = async (requestId: string, notificationId = NO_NOTIFICATION) =>
  unwrapData(await mainApi.delete(apiPath`user/follow-request/reject/${requestId}/${notificationId}`));

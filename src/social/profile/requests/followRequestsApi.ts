import { mainApi } from '@/core/http/apiClient';
import { requireList } from '@/core/http/requireRecord';
import { type Member, readMember } from '@/core/user/Member';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, unwrapData } from '@/lib/read';

export interface FollowRequest {
  id: string;
  /** The notification that announced the request. */
  notificationId?: string;
  user: Member;
}

const NO_NOTIFICATION = '0';

function readFollowRequest(value: unknown): FollowRequest | undefined {
  const row = readRecord(value);
  const id = readId(row.id);
  const user = readMember(row.user);
  return id && user ? { id, user, notificationId: readId(row.notificationId) } : undefined;
}

export async function getFollowRequests(signal?: AbortSignal, read = readList): Promise<FollowRequest[]> {
  const answer = await mainApi.get('user/follow-request/me', { signal });
  return read(readRecord(unwrapData(answer)).followRequests, readFollowRequest);
}

export const isWaiting = async (requestId: string) =>
  (await getFollowRequests(undefined, requireList)).some(({ id }) => id === requestId);

export const acceptFollowRequest = async (requestId: string, notificationId = NO_NOTIFICATION) =>
  unwrapData(await mainApi.put(apiPath`user/follow-request/accept/${requestId}/${notificationId}`, {}));

export const rejectFollowRequest = async (requestId: string, notificationId = NO_NOTIFICATION) =>
  unwrapData(await mainApi.delete(apiPath`user/follow-request/reject/${requestId}/${notificationId}`));

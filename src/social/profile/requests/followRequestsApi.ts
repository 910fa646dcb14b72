import { mainApi } from '@/core/http/apiClient';
import { type User, readUser } from '@/core/user/User';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, unwrapData } from '@/lib/read';

export interface FollowRequest {
  id: string;
  /** Of the notification that announced it. */
  notificationId?: string;
  user?: User;
}

function readFollowRequest(value: unknown): FollowRequest | undefined {
  const { id: sentId, notificationId, user } = readRecord(value);
  const id = readId(sentId);
  return id ? { id, notificationId: readId(notificationId), user: readUser(user) } : undefined;
}

export async function getFollowRequests(): Promise<FollowRequest[]> {
  const { followRequests } = readRecord(unwrapData(await mainApi.get('user/follow-request/me')));
  return readList(followRequests, readFollowRequest);
}

export const acceptFollowRequest = (requestId: string, notificationId = '0') =>
  mainApi.put(apiPath`user/follow-request/accept/${requestId}/${notificationId}`, {});

export const rejectFollowRequest = (requestId: string, notificationId = '0') =>
  mainApi.delete(apiPath`user/follow-request/reject/${requestId}/${notificationId}`);

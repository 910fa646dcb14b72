import { Banking } from '@/core/api/Banking';
import type { AppThunk } from '@/core/store/AppThunk';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

/** A member who can receive a payout. */
export interface InternalUser {
  id: string;
  username: string;
  avatarUrl?: string;
  avatarThumbnailUrl?: string;
}

function readInternalUser(value: unknown): InternalUser | undefined {
  const user = readRecord(value);
  const id = readId(user.id);
  const username = readText(user.username);
  if (!id || !username) return undefined;
  return {
    id,
    username,
    avatarUrl: readText(user.avatarUrl),
    avatarThumbnailUrl: readText(user.avatarThumbnailUrl),
  };
}

export async function searchInternalUsers(search: string): Promise<InternalUser[]> {
  // This route wraps its answer in `data` twice.
  const answer = unwrapData(unwrapData(await Banking.getInternalUser(search)));
  return readList(readRecord(answer).users, readInternalUser);
}

/** A failed search does not call back, so the suggestions stay as they were. */
export const getIntenalUser =
  (search: string, callback: (users: InternalUser[]) => void): AppThunk =>
  () =>
    searchInternalUsers(search).then(callback, () => undefined);

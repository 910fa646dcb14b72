import { App } from '@/core/api/App';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { readUser, type User } from '@/core/user/User';
import { readRecord, unwrapData } from '@/lib/read';

export const fetchOwnUser = async () => readUser(readRecord(unwrapData(await App.user())).user);

/** A sign-in by link may have left the stored member without an address. */
export async function findEmail(user: User): Promise<string | undefined> {
  if (user.email) return user.email;
  // Without an answer there is no address, and the caller says so.
  const fresh = await fetchOwnUser().catch(() => undefined);
  if (fresh?.email) await mergeIntoUser(user.id, fresh);
  return fresh?.email;
}

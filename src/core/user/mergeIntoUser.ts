import { setUser } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import type { User } from '@/core/user/User';

/** Lays the server's answers over the member in the store and on the phone. Null once another member, or none, is signed in. */
export async function mergeIntoUser(userId: string, changes: Partial<User>): Promise<User | null> {
  const current = getCurrentUser();
  if (current?.id !== userId) return null;

  const user = { ...current, ...changes };
  store.dispatch(updateUser(user));
  await setUser(user);
  return user;
}

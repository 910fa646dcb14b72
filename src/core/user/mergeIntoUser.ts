import { pick } from 'es-toolkit';

import { setUser } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { memberChanges, SHOWN_FIELDS } from '@/core/user/memberChanges';
import type { User } from '@/core/user/User';

/** Lays the server's answers over the member in the store and on the phone. Null once another member, or none, is signed in. */
export async function mergeIntoUser(userId: string, changes: Partial<User>): Promise<User | null> {
  const current = getCurrentUser();
  if (current?.id !== userId) return null;

  const user = { ...current, ...changes };
  const renewed = SHOWN_FIELDS.filter((field) => user[field] !== current[field]);
  if (renewed.length > 0) memberChanges.note(userId, pick(user, renewed));
  store.dispatch(updateUser(user));
  await setUser(user);
  return user;
}

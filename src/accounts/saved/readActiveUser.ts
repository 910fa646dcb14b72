/*
 * Prefers the user in the store, and reads storage only without one.
 */
import { getUser } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import type { User } from '@/core/user/User';

export async function readActiveUser(): Promise<User | null> {
  return getCurrentUser() ?? getUser();
}

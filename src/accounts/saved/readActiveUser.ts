import { getUser } from '@/core/storage/storedUser';
import { store } from '@/core/store/store';
import type { User } from '@/core/user/User';

export async function readActiveUser(): Promise<User | null> {
  return store.getState().appReducer.user ?? getUser();
}

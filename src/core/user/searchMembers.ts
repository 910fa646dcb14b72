import { Fennik } from '@/core/api/Fennik';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { readUser, type User } from './User';

/** The members whom a text finds. The answer holds them bare, in `users` or in `list`. */
export async function searchMembers(text: string): Promise<User[]> {
  const data = unwrapData(await Fennik.searchUser(text));
  const { users, list } = readRecord(data);
  return readList(users ?? list ?? data, readUser);
}

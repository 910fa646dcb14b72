/*
 * Stores user records in a single JSON text, keyed by user id. Each change reads, alters and
 * writes that text within one turn of a queue, so two saves made together both survive. A failed
 * read gives callers null or an empty list instead of an error.
 */
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { readUser, type User } from '@/core/user/User';
import { createQueue } from '@/lib/createQueue';
import { parseJson, readList, readRecord, type UnknownRecord } from '@/lib/read';
import { storage } from '@/platform/storage';

/** The last full user record of each saved account, for a switch that cannot reach the server. */
const USERS_KEY = 'cq.accounts.users.v1';

const inTurn = createQueue();

const readUsers = async () => readRecord(parseJson(await storage.getItem(USERS_KEY)));

async function updateUsers(change: (users: UnknownRecord) => UnknownRecord) {
  await quietly(`saving ${USERS_KEY}`, () =>
    inTurn(async () => storage.setItem(USERS_KEY, JSON.stringify(change(await readUsers())))),
  );
}

export async function getAccountUser(userId: string): Promise<User | null> {
  const users = await quietly(`getting ${USERS_KEY}`, () => inTurn(readUsers));
  // A record that `readUser` cannot make sense of counts as absent.
  return readUser(users?.[userId]) ?? null;
}

export async function getAccountUsers(): Promise<User[]> {
  const users = await quietly(`getting ${USERS_KEY}`, () => inTurn(readUsers));
  return readList(Object.values(users ?? {}), readUser);
}

/**
 * Replaces the whole record under this id; nothing is merged from the old one.
 */
export const saveAccountUser = (userId: string, user: User) =>
  updateUsers((users) => ({ ...users, [userId]: user }));

/** Without a list it forgets them all. */
export function forgetAccountUsers(userIds?: readonly string[]): Promise<void> {
  // Takes its turn as well, so that a save begun earlier cannot bring the records back.
  if (!userIds) return inTurn(() => quietStorage.remove(USERS_KEY));
  return updateUsers((users) =>
    Object.fromEntries(Object.entries(users).filter(([id]) => !userIds.includes(id))),
  );
}

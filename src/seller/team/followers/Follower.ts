import { compact } from 'es-toolkit';

import { Stores } from '@/core/api/Stores';
import { matcherFor } from '@/lib/matcherFor';
import { readId, readList, readRecord, readTexts } from '@/lib/read';

/** Somebody who follows a store, which makes them a customer. */
export interface Follower {
  /** What the customer's orders are asked for by. */
  id: string;
  userId: string;
  userName: string;
  avatarUrl: string;
  firstName: string;
  lastName: string;
}

function readFollower(value: unknown): Follower | undefined {
  const raw = readRecord(value);
  const user = readRecord(raw.user);
  const id = readId(raw.id);
  const userId = readId(user.id);
  if (!id || !userId) return undefined;
  const names = readTexts(user.Profile, ['avatarUrl', 'firstName', 'lastName']);
  return { id, userId, ...readTexts(user, ['userName']), ...names };
}

export const fetchFollowers = async (storeId: string) =>
  readList(readRecord(await Stores.followerStore(storeId)).items, readFollower);

export const nameOf = ({ firstName, lastName, userName }: Follower) =>
  compact([firstName, lastName]).join(' ') || userName;

/** Those whose handle or name holds the text. */
export function searchFollowers(followers: Follower[], text: string): Follower[] {
  const fits = matcherFor(text);
  return followers.filter((follower) => fits(follower.userName, nameOf(follower)));
}

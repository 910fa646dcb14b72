import { CanceledError } from 'axios';
import { mapValues, omit } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { memberRecord } from '@/core/storage/memberRecord';
import { quietly } from '@/core/storage/quietStorage';
import { watchAccount } from '@/lib/accountChange';
import { isRecord, readNumber, readOneOf, readRecord } from '@/lib/read';

import { Fans } from './Fans';
import type { FansAccessChoice } from './FansAccessChoice';
import { notifyFansChanged } from './fansCache';

type Access = Partial<FansAccessChoice> | null | undefined;

interface KeptLock {
  choice: FansAccessChoice;
  /** What held when it was chosen. */
  before?: FansAccessChoice;
}

function readChoice(value: unknown): FansAccessChoice | undefined {
  const { access, priceEur } = readRecord(value);
  const known = readOneOf(access, ['subscribers', 'ppv']);
  return known && { access: known, priceEur: readNumber(priceEur) };
}

function readLock(value: unknown): KeptLock | undefined {
  const lock = readRecord(value);
  const choice = readChoice(lock.choice);
  return choice && { choice, before: readChoice(lock.before) };
}

/** By post. */
const locks = memberRecord<Record<string, KeptLock | undefined>>('fansLocks', (json) =>
  isRecord(json) ? mapValues(json, readLock) : undefined,
);

export const listKeptLocks = async () => Object.entries(await locks.readOr({}));

export const isSameAccess = (one: Access, other: Access): boolean =>
  one?.access === other?.access && (one?.access !== 'ppv' || one.priceEur === other?.priceEur);

/**
 * Until a post's lock is on, everybody sees what is to be paid for. So the phone keeps it until the server has judged,
 * and sets it at the next start if need be (`settleLocks`). A post that is to be opened has nothing to lose. Answers what
 * forgets it.
 */
export async function keepLock(postId: string, choice: FansAccessChoice | null, before: Access) {
  const own = locks.ofPresentMember();
  const set = (lock?: KeptLock) =>
    quietly('keeping a lock', () =>
      own.update((all = {}) => (lock ? { ...all, [postId]: lock } : omit(all, [postId]))),
    );
  await set(choice ? { choice, before: readChoice(before) } : undefined);
  return () => set();
}

/** Sets who can see a post: everybody, without a choice. */
export async function lockPost(postId: string, choice: FansAccessChoice | null, before?: Access) {
  const isSameMember = watchAccount();
  const forget = await keepLock(postId, choice, before);
  if (!isSameMember()) throw new CanceledError();
  const { access = null, priceEur } = choice ?? {};
  try {
    await Fans.lock(postId, access, access === 'ppv' ? (priceEur ?? undefined) : undefined);
  } catch (error) {
    if (isRefusal(error)) await forget();
    throw error;
  }
  await forget();
  notifyFansChanged();
}

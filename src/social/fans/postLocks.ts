import { CanceledError } from 'axios';
import { mapValues, omit } from 'es-toolkit';

import { isVerdict } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { memberRecord } from '@/core/storage/memberRecord';
import { quietly } from '@/core/storage/quietStorage';
import { createAccountStore } from '@/lib/createAccountStore';
import { isRecord, readNumber, readOneOf, readRecord } from '@/lib/read';
import { fetchPost } from '@/social/post/fetchPost';

import { Fans, FansFailure } from './Fans';
import type { FansAccessChoice } from './FansAccessChoice';
import { notifyFansChanged } from './fansCache';

/** The code of a lock that could not be set for now. */
export const LOCK_LATER = 'FANS_LOCK_LATER';

type Access = Partial<FansAccessChoice> | null | undefined;

interface KeptLock {
  choice: FansAccessChoice;
  /** What held when it was chosen. */
  before?: FansAccessChoice;
}

export function readChoice(value: unknown): FansAccessChoice | undefined {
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

export const isSameAccess = (one: Access, other: Access): boolean =>
  one?.access === other?.access && (one?.access !== 'ppv' || one.priceEur === other?.priceEur);

/** The newest choice that is on its way, by post. It ends any older one. */
const underWay = createAccountStore(() => new Map<string, symbol>());

export const listKeptLocks = async () => Object.keys(await locks.readOr({}));

/** Nothing while a choice for the post is on its way. */
export async function getKeptLock(postId: string): Promise<KeptLock | undefined> {
  const kept: Record<string, KeptLock | undefined> = await locks.readOr({});
  return underWay.get().has(postId) ? undefined : kept[postId];
}

/**
 * Until a post's lock is on, everybody sees what is to be paid for. So the phone keeps it until the server has judged,
 * and sets it later if need be (`settleLocks`). A post that is to be opened has nothing to lose.
 */
export async function keepLock(postId: string, choice: FansAccessChoice | null, before: Access) {
  const own = locks.ofPresentMember();
  const mine = Symbol(postId);
  underWay.get().set(postId, mine);
  const isNewest = () => underWay.get().get(postId) === mine;
  const set = (lock?: KeptLock) =>
    quietly('keeping a lock', () =>
      own.update((all = {}) => (lock ? { ...all, [postId]: lock } : omit(all, [postId]))),
    );
  const kept: Record<string, KeptLock | undefined> = await own.readOr({});
  await set(choice ? { choice, before: readChoice(before) } : undefined);
  return {
    isNewest,
    /** What was to follow until now. */
    earlier: kept[postId],
    /** Forgets it, unless it `isLeft` for later, and goes back to an `earlier` one if there is any. */
    async end(isLeft = false, earlier?: KeptLock) {
      if (!isNewest()) return;
      if (!isLeft) await set(earlier);
      underWay.get().delete(postId);
    },
  };
}

/** Sets who can see a post: everybody, without a choice. */
export async function lockPost(postId: string, choice: FansAccessChoice | null, before?: Access) {
  const { isNewest, end } = await keepLock(postId, choice, before);
  const { access = null, priceEur } = choice ?? {};
  const price = access === 'ppv' ? (priceEur ?? undefined) : undefined;
  try {
    await answerOr(Fans.lock(postId, access, price, isNewest), async () => {
      const now = isNewest() && (await fetchPost(postId));
      return (now && isSameAccess(now.fanLock, choice)) || undefined;
    });
  } catch (error) {
    if (!isNewest()) throw new CanceledError();
    const isLeft = !isVerdict(error);
    await end(isLeft);
    throw isLeft && choice ? new FansFailure(LOCK_LATER, { kind: 'offline' }) : error;
  }
  await end();
  notifyFansChanged();
}

/*
 * Remembers on the phone which stores each member follows, and joins them with those the service
 * names. `noteFollowed` writes the stored record and `show` puts the result into `shown`, which
 * `useFollowedStores` reads. Changes noted in `storeChanges` then filter out what has been
 * unfollowed since.
 */
import { useEffect } from 'react';

import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { readId, readList, readRecord, readText } from '@/lib/read';
import { useStore } from '@/lib/useStore';

import type { StoreRecord } from './StoreRecord';
import { storeChanges } from './useFollowStore';

type Followed = Pick<StoreRecord, 'id' | 'name' | 'avatar'>;

function readFollowed(value: unknown): Followed | undefined {
  const { id, name, avatar } = readRecord(value);
  const storeId = readId(id);
  return storeId ? { id: storeId, name: readText(name) ?? '', avatar: readText(avatar) } : undefined;
}

/**
 * The member's id is part of the key, so accounts on one phone keep separate lists.
 */
const kept = () =>
  storedRecord(`followedStores:v1:${getCurrentUser()?.id}`, (json) => readList(json, readFollowed));

const shown = createAccountStore<readonly Followed[]>(() => []);

/**
 * The account may change while storage answers, so a list that comes too late is dropped. A failed
 * read or write leaves `shown` as it was.
 */
async function show(read: Promise<Followed[]>) {
  const isSameMember = watchAccount();
  const stores = await read.catch(() => undefined);
  if (stores && isSameMember()) shown.set(stores);
}

/** The service lists nobody's followed stores, so the phone remembers those that it has seen. */
export const noteFollowed = ({ id, name, avatar, isFollowed }: StoreRecord) =>
  show(
    kept().update((stores = []) => {
      // Taking the store out first prevents duplicates: with stores 1 and 2 kept, noting 2 as
      // followed gives 2, 1, and as unfollowed gives 1.
      const others = stores.filter((store) => store.id !== id);
      return isFollowed ? [{ id, name, avatar }, ...others] : others;
    }),
  );

interface Known {
  id: string;
  isFollowed?: boolean;
}

/** Leaves out those that the member has unfollowed since they were read. */
export function useStillFollowed<Store extends Known>(stores: readonly Store[]): Store[] {
  // A remembered store has no `isFollowed` of its own and counts as followed until a change says
  // otherwise.
  const isFollowed = (store: Known) => storeChanges.latest({ isFollowed: true, ...store }).isFollowed;
  // The ids are joined because equal strings compare as equal, while a new array would differ on
  // each call.
  const ids = useStore(storeChanges.records, () =>
    stores
      .filter(isFollowed)
      .map(({ id }) => id)
      .join(),
  ).split(',');
  return stores.filter(({ id }) => ids.includes(id));
}

/** Those that the member follows, as far as the phone knows. `listed` come from the service. */
export function useFollowedStores(listed: readonly StoreRecord[]): Followed[] {
  const seen = useStore(shown);
  useEffect(() => void show(kept().readOr([])), []);

  // A store in both lists is taken from `listed`, so it appears once.
  const others = seen.filter(({ id }) => !listed.some((store) => store.id === id));
  return useStillFollowed<Followed>([...listed, ...others]);
}

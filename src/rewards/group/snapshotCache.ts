import { storedRecord } from '@/core/storage/storedRecord';
import { readRecord } from '@/lib/read';

import type { MyGroupSnapshot } from './groupSnapshot';

/** Each member's last group, so that the page can draw at once. It outlives a sign-out. */
const snapshots = new Map<string, MyGroupSnapshot>();

function readSnapshot(value: unknown): MyGroupSnapshot | undefined {
  const { referrals, network } = readRecord(value);
  const isWhole = Array.isArray(readRecord(referrals).directs) && Array.isArray(readRecord(network).levels);
  return isWhole ? (value as MyGroupSnapshot) : undefined;
}

const recordOf = (userId: string) => storedRecord(`mygroup.v3.snapshot.v1:${userId}`, readSnapshot);

export const peekMyGroupSnapshot = (userId: string): MyGroupSnapshot | null => snapshots.get(userId) ?? null;

export async function loadMyGroupSnapshot(userId: string): Promise<MyGroupSnapshot | null> {
  if (!userId) return null;
  const stored = peekMyGroupSnapshot(userId) ?? (await recordOf(userId).readOr(null));
  // A fresh one may have been saved during the wait.
  const snapshot = peekMyGroupSnapshot(userId) ?? stored;
  if (snapshot) snapshots.set(userId, snapshot);
  return snapshot;
}

export async function saveMyGroupSnapshot(userId: string, snapshot: MyGroupSnapshot): Promise<void> {
  if (!userId) return;
  snapshots.set(userId, snapshot);
  // The page only opens more slowly without it.
  await recordOf(userId)
    .write(snapshot)
    .catch(() => undefined);
}

import { storedRecord } from '@/core/storage/storedRecord';
import { readIfRecord, readNumber, readRecord } from '@/lib/read';
import { readNetwork } from '@/rewards/client/getV3Network';
import { readNetworkChat } from '@/rewards/client/getV3NetworkChat';
import { readRank } from '@/rewards/client/getV3Rank';
import { readReferrals } from '@/rewards/client/getV3Referrals';
import { readVcvq } from '@/rewards/client/getV3Vcvq';

import type { MyGroupSnapshot } from './groupSnapshot';

/** Each member's last group, so that the page can draw at once. It outlives a sign-out. */
const snapshots = new Map<string, MyGroupSnapshot>();

/** Older versions stored the answers as they came. */
function readSnapshot(value: unknown): MyGroupSnapshot | undefined {
  const { rank, vcvq, chat, fetchedAt, ...group } = readRecord(value);
  const { directs, ...referrals } = readReferrals(group.referrals);
  const { levels } = readNetwork(group.network);
  if (!directs || !levels) return undefined;
  return {
    referrals: { ...referrals, directs },
    network: { levels },
    rank: readIfRecord(rank, readRank) ?? null,
    vcvq: readIfRecord(vcvq, readVcvq) ?? null,
    chat: readNetworkChat(chat),
    fetchedAt: readNumber(fetchedAt) ?? 0,
  };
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

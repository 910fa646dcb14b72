/*
 * Requests the ambassador leaderboard and turns the untyped answer into typed values. A missing
 * number becomes 0 and a missing own entry becomes null, while a failed request rejects to the
 * caller.
 */
import { clamp } from 'es-toolkit';

import { readIfRecord, readList, readNumber, readRecord, readTexts, type UnknownRecord } from '@/lib/read';

import { v3Request } from './v3Request';

const DEFAULT_LIMIT = 50;
const MAX_LIMIT = 100;

export interface AmbassadorEntry {
  /** The place, from 1. */
  rank: number;
  username: string;
  /** May be empty. */
  displayName: string;
  verifiedActiveCount: number;
  isGlobalMaster: boolean;
}

export interface AmbassadorLeaderboard {
  asOf: string;
  /** The places up to this one hold the title of global master. */
  globalMastersCutoff: number;
  /** Null while the member has no place. */
  me: AmbassadorEntry | null;
  top: AmbassadorEntry[];
}

/**
 * Only a literal `true` marks a global master; a text such as "true" does not.
 */
const readEntry = (entry: UnknownRecord): AmbassadorEntry => ({
  ...readTexts(entry, ['username', 'displayName']),
  rank: readNumber(entry.rank) ?? 0,
  verifiedActiveCount: readNumber(entry.verifiedActiveCount) ?? 0,
  isGlobalMaster: entry.isGlobalMaster === true,
});

export async function getAmbassadorLeaderboard(limit = DEFAULT_LIMIT): Promise<AmbassadorLeaderboard> {
  // `||` also catches 0 and NaN, so 0.5 is floored to 0 and becomes 50. After that, -3 becomes 1
  // and 250 becomes 100.
  const params = { limit: clamp(Math.floor(limit) || DEFAULT_LIMIT, 1, MAX_LIMIT) };
  const board = readRecord(await v3Request('ambassadors/leaderboard', { params }));
  return {
    ...readTexts(board, ['asOf']),
    globalMastersCutoff: readNumber(board.globalMastersCutoff) ?? 0,
    me: readIfRecord(board.me, readEntry) ?? null,
    top: readList(board.top, (entry) => readIfRecord(entry, readEntry)),
  };
}

/*
 * Fetches who brought the member, the member's codes and the people the member brought. The
 * reading is apart from the request, so `readReferrals` can also be used on an answer that is
 * already at hand.
 */
import { readId, readList, readRecord, readText } from '@/lib/read';

import { readRankName, type V3RankName } from './getV3Rank';
import { v3Request } from './v3Request';

/** Somebody whom the member brought. */
export interface V3Direct {
  userId: string;
  displayName: string;
  username?: string;
  avatarUrl?: string;
  rank?: V3RankName;
  activeShop: boolean;
  joinedAt?: string;
}

export interface V3Referrals {
  /** Who brought the member. */
  uplineId?: string;
  /** The member's own code; some answers call it `referCode`, which counts first. */
  referCode?: string;
  /**
   * Both codes are passed on as they came; the choice between them is left to the caller.
   */
  referralCode?: string;
  referralUrl?: string;
  /** Missing when the service sent no list. */
  directs?: V3Direct[];
}

/**
 * An entry without a `userId` gives undefined instead of a direct with no identity.
 */
function readDirect(value: unknown): V3Direct | undefined {
  const direct = readRecord(value);
  const userId = readId(direct.userId);
  if (!userId) return undefined;
  return {
    userId,
    displayName: readText(direct.displayName) ?? '',
    username: readText(direct.username),
    avatarUrl: readText(direct.avatarUrl),
    rank: readRankName(direct.rank),
    activeShop: direct.activeShop === true,
    joinedAt: readText(direct.joinedAt),
  };
}

/**
 * An empty list stays an empty list, while anything that is not a list becomes undefined, so
 * callers can tell "nobody yet" from "not told".
 */
export function readReferrals(value: unknown): V3Referrals {
  const answer = readRecord(value);
  return {
    uplineId: readId(answer.uplineId),
    referCode: readId(answer.referCode),
    referralCode: readId(answer.referralCode),
    referralUrl: readText(answer.referralUrl),
    directs: Array.isArray(answer.directs) ? readList(answer.directs, readDirect) : undefined,
  };
}

export const getV3Referrals = async () => readReferrals(await v3Request('me/referrals'));

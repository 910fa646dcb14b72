import type { StringsOf } from '@/i18n/definePack';
import { lookUp } from '@/i18n/lookUp';
import { RANK_LADDER } from '@/rewards/referral/rankLadder';

import type { rankStrings } from './rankStrings';

type Strings = StringsOf<typeof rankStrings>;

/** Empty for a tier that the ladder lacks. */
export const rankTierName = (strings: Strings, tier: number): string =>
  lookUp(strings, `mgRank${tier}`) ?? '';

/** A rank as the service names it, in the member's language. An unknown one stays as it is. */
export function localizeRankName(strings: Strings, name: string | undefined): string | undefined {
  const wanted = name?.trim().toLowerCase();
  if (!wanted) return undefined;
  const row = RANK_LADDER.find((candidate) => candidate.name.toLowerCase() === wanted);
  return row ? rankTierName(strings, row.tier) : name;
}

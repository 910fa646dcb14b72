import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';

import type { rankCardStrings } from './rankCardStrings';

type Strings = StringsOf<typeof rankCardStrings>;

const ACTIVE = /^([\d.,]+) active referrals?$/i;
const ACTIVE_OR = /^([\d.,]+) active referrals? or (\S+) (PV|GV)$/i;
const ACTIVE_PLUS = /^([\d.,]+) active \+ (\S+) GV, or (\S+) PV$/i;

/** What the service asks for in English, in the member's language. Other wordings stay as they came. */
export function localizeRankRequirement(strings: Strings, requirement: string): string {
  const text = requirement.trim();
  const [, active] = ACTIVE.exec(text) ?? [];
  if (active) return fill(active === '1' ? strings.mgReqActiveOne : strings.mgReqActiveMany, { n: active });

  const [, n, amount = '', unit = ''] = ACTIVE_OR.exec(text) ?? [];
  if (n) return fill(strings.mgReqActiveOr, { n, amount, unit });

  const [, count, gv = '', pv = ''] = ACTIVE_PLUS.exec(text) ?? [];
  return count ? fill(strings.mgReqActivePlus, { n: count, gv, pv }) : requirement;
}

export const describeNextRankUnlock = (strings: Strings, rankId: number): string =>
  lookUp(strings, `mgUnlock${rankId}`) ?? strings.mgUnlockDefault;

/** How many more active referrals the rest of the way would take at the present rate. */
export function referralsToGo(activeDownline: number, progress: number): number | null {
  if (activeDownline <= 0 || progress >= 100) return null;
  return Math.max(1, Math.ceil((activeDownline / Math.max(progress, 1)) * (100 - progress)));
}

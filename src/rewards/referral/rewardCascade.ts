import { sumBy } from 'es-toolkit';

import { RANK_LADDER } from './rankLadder';

/** How a reward is shared out over the seven levels above whoever earned it. */
export const REFERRAL_LEVEL_PERCENTAGES = [
  { level: 1, percent: 7, label: 'Direct Network' },
  { level: 2, percent: 4, label: 'Second Layer' },
  { level: 3, percent: 2, label: 'Third Layer' },
  { level: 4, percent: 1.5, label: 'Extended Network' },
  { level: 5, percent: 1, label: 'Deep Network' },
  { level: 6, percent: 0.5, label: 'Long Tail A' },
  { level: 7, percent: 0.5, label: 'Long Tail B' },
] as const;

/** What the levels add up to before a rank's boost, for texts about the programme. */
export const REFERRAL_TOTAL_CAP_PERCENT = sumBy(REFERRAL_LEVEL_PERCENTAGES, ({ percent }) => percent);

const [DIRECT, ...DEEPER] = REFERRAL_LEVEL_PERCENTAGES;

/** The first level's share rises with the sponsor's rank. */
export const effectiveL1Percent = (tier: number) =>
  DIRECT.percent + (RANK_LADDER.find((row) => row.tier === tier)?.l1Boost ?? 0);

/** For explaining the programme. */
export const totalCascadePercent = (tier: number) =>
  effectiveL1Percent(tier) + sumBy(DEEPER, ({ percent }) => percent);

/** For explaining the programme. `chainTiers` are the ranks of the sponsors above, the direct one first. */
export const cascadeDistribution = (amount: number, chainTiers: readonly number[]): number[] =>
  REFERRAL_LEVEL_PERCENTAGES.map(({ level, percent }, index) => {
    const tier = chainTiers[index];
    if (tier === undefined) return 0;
    return (amount * (level === 1 ? effectiveL1Percent(tier) : percent)) / 100;
  });

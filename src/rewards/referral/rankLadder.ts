/*
 * Holds the tiers with their boosts and entry figures, and works out how far a member is from the
 * next tier. `RANK_LADDER` and `RANK_TRIGGERS` must keep the same order and length, because
 * `distanceToNextRank` takes a row's index in the triggers as the tier number.
 */
import { minBy } from 'es-toolkit';

export const RANK_LADDER = [
  { tier: 0, name: 'Member', l1Boost: 0 },
  { tier: 1, name: 'Initiate', l1Boost: 0.5 },
  { tier: 2, name: 'Builder', l1Boost: 1 },
  { tier: 3, name: 'Leader', l1Boost: 1.5 },
  { tier: 4, name: 'Director', l1Boost: 2 },
  { tier: 5, name: 'Executive', l1Boost: 2.5 },
  { tier: 6, name: 'Diamond', l1Boost: 3 },
  { tier: 7, name: 'Crown', l1Boost: 3.5 },
] as const;

export interface RankMetrics {
  cumContributionUsd: number;
  activeRefsCount: number;
  lpUsd: number;
  volumeUsd: number;
}

const trigger = (dollars: number, activeRefsCount: number): RankMetrics => ({
  cumContributionUsd: dollars,
  activeRefsCount,
  lpUsd: dollars,
  volumeUsd: dollars,
});

/** By tier. Any one of its four figures reaches a tier. */
export const RANK_TRIGGERS: readonly RankMetrics[] = [
  trigger(0, 0),
  trigger(100, 1),
  trigger(1000, 5),
  trigger(5000, 25),
  trigger(25_000, 100),
  trigger(100_000, 500),
  trigger(500_000, 2500),
  trigger(2_000_000, 10_000),
];

const MEASURES = [
  ['cumContributionUsd', 'Cumulative contribution'],
  ['activeRefsCount', 'Active referrals'],
  ['lpUsd', 'LP deposited'],
  ['volumeUsd', 'Trading volume'],
] as const;

export interface RankDistance {
  current: number;
  /** Null at the top. */
  next: number | null;
  /** The figure that lacks the least, counted as plain numbers. */
  gap?: { trigger: (typeof MEASURES)[number][1]; have: number; need: number };
}

export function distanceToNextRank(metrics: RankMetrics): RankDistance {
  // Finds the highest tier that any single figure reaches: a volume of 30,000 alone passes the
  // 25,000 row and gives tier 4. The row of zeros catches members who have nothing yet.
  const current = RANK_TRIGGERS.findLastIndex((row) => MEASURES.some(([name]) => metrics[name] >= row[name]));
  const wanted = RANK_TRIGGERS[current + 1];
  if (!wanted) return { current, next: null };

  // For that member tier 5 lacks 500 referrals, 70,000 of volume and 100,000 of each other figure,
  // so the gap names referrals, though people are compared with dollars.
  const gaps = MEASURES.map(([name, label]) => ({ trigger: label, have: metrics[name], need: wanted[name] }));
  return {
    current: Math.max(0, current),
    next: current + 1,
    gap: minBy(gaps, ({ have, need }) => Math.max(0, need - have)),
  };
}

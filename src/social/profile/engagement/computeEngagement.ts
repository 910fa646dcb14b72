/*
 * Turns onboarding steps and a bonus into points, a level and the way to the next one.
 * `deriveStepsCompleted` is meant to run first and fill in what the member's record proves;
 * `computeEngagement` then adds up the completed steps and finds the total in the level table.
 * Both are pure and leave their input unchanged.
 */
import { sumBy } from 'es-toolkit';

import type { User } from '@/core/user/User';
import type { V3OnboardingStep } from '@/rewards/client/getV3Onboarding';

type Step = Pick<V3OnboardingStep, 'key' | 'completed'>;

/**
 * Must stay sorted by `min`, with each `index` equal to its position: the lookup takes the last
 * level whose `min` is reached, and the next level is read at `index + 1`.
 */
export const LEVELS = [
  { index: 0, name: 'Novizio', min: 0 },
  { index: 1, name: 'Esploratore', min: 100 },
  { index: 2, name: 'Creator', min: 250 },
  { index: 3, name: 'Veterano', min: 500 },
  { index: 4, name: 'Icona', min: 1000 },
] as const;

type Level = (typeof LEVELS)[number];

export interface EngagementSummary {
  points: number;
  completedCount: number;
  totalCount: number;
  /** Of all the steps, without the bonus. */
  totalPossiblePoints: number;
  level: Level;
  nextLevel: Level | null;
  pointsToNext: number;
  /** From 0 to 1. */
  progressToNext: number;
}

/**
 * A Map finds only the keys listed here, so a step called `constructor` gets the default points
 * and not a function inherited from a plain object.
 */
const STEP_POINTS = new Map(
  Object.entries({
    signup: 50,
    profile_photo: 40,
    verify_email: 30,
    verify_phone: 40,
    link_instagram: 35,
    link_facebook: 35,
    link_x: 35,
    link_tiktok: 35,
    link_telegram: 35,
    kyc_light: 60,
    first_purchase: 80,
  }),
);
const OTHER_STEP_POINTS = 20;

const pointsForStep = ({ key }: Step) => STEP_POINTS.get(key) ?? OTHER_STEP_POINTS;

const levelForPoints = (points: number): Level => LEVELS.findLast(({ min }) => min <= points) ?? LEVELS[0];

export function computeEngagement(steps: readonly Step[], bonus = 0): EngagementSummary {
  const completed = steps.filter((step) => step.completed);
  // A negative, infinite or NaN bonus counts as 0, so the points stay finite and never fall below
  // the first level.
  const points = sumBy(completed, pointsForStep) + (Number.isFinite(bonus) && bonus > 0 ? bonus : 0);
  const level = levelForPoints(points);
  // Reading past the last level gives undefined, turned into null here; the way to go is then 0
  // and the progress 1. With 120 points the level starts at 100 and the next at 250, so 130 are
  // missing and the progress is 20 / 150.
  const nextLevel = LEVELS[level.index + 1] ?? null;

  return {
    points,
    completedCount: completed.length,
    totalCount: steps.length,
    totalPossiblePoints: sumBy(steps, pointsForStep),
    level,
    nextLevel,
    pointsToNext: nextLevel ? nextLevel.min - points : 0,
    progressToNext: nextLevel ? (points - level.min) / (nextLevel.min - level.min) : 1,
  };
}

/** Marks the steps that the member's own record already proves. */
export function deriveStepsCompleted(steps: readonly Step[], user: User | null | undefined): readonly Step[] {
  if (!user) return steps;
  const proven = new Map([
    ['signup', true],
    ['verify_email', Boolean(user.emailVerifiedAt)],
    ['profile_photo', Boolean(user.avatarUrl ?? user.avatarFileKey)],
  ]);
  // Completion is only ever added: a step already completed stays so even if the record lacks the
  // proof. Steps that do not change keep their object.
  return steps.map((step) => (!step.completed && proven.get(step.key) ? { ...step, completed: true } : step));
}

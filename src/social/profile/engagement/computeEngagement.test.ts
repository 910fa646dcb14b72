/*
 * Checks the scoring with small hand-made step lists: the sums, the level limits, unusable bonuses
 * and the steps filled in from a member's record.
 */
import { computeEngagement, deriveStepsCompleted } from './computeEngagement';

const steps = (completed: boolean, ...keys: string[]) => keys.map((key) => ({ key, completed }));

test('completed steps give the level and the way to the next', () => {
  // The completed steps give 50 + 40 + 30 = 120. The open ones would add 40 + 60 + 80 and the
  // default 20 for `constructor`, a name plain objects inherit, which must not be found as a
  // listed step.
  const ladder = [
    ...steps(true, 'signup', 'profile_photo', 'verify_email'),
    ...steps(false, 'verify_phone', 'kyc_light', 'first_purchase', 'constructor'),
  ];
  expect(computeEngagement(ladder)).toMatchObject({
    points: 120,
    completedCount: 3,
    totalPossiblePoints: 320,
    level: { name: 'Esploratore' },
    pointsToNext: 130,
    progressToNext: 20 / 150,
  });
});

// With no steps the bonus alone makes the points. The rows cover both sides of a limit, the last
// level, and bonuses that count as 0.
test.each([
  [99, 'Novizio', 1, 0.99],
  [100, 'Esploratore', 150, 0],
  [1200, 'Icona', 0, 1],
  [-10, 'Novizio', 100, 0],
  [Infinity, 'Novizio', 100, 0],
])('a bonus of %p reaches %s', (bonus, name, pointsToNext, progressToNext) => {
  expect(computeEngagement([], bonus)).toMatchObject({ level: { name }, pointsToNext, progressToNext });
});

test("the member's record proves some steps", () => {
  const open = steps(false, 'signup', 'verify_email', 'profile_photo');
  const derived = deriveStepsCompleted(open, { id: '1', emailVerifiedAt: '2025-01-01' });
  expect(derived.map(({ completed }) => completed)).toEqual([true, true, false]);
});

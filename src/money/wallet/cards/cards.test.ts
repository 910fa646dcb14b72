/*
 * Checks the two pure functions behind the cards: how a holder is described from incomplete user
 * data, and which vCVQ amount is shown.
 */
import { describeHolder } from './describeHolder';
import { shownVcvq } from './shownVcvq';

it.each([
  [{ username: 'ann_99' }, { name: 'ANN_99', initials: 'A', handle: 'ann_99', year: 2023 }],
  [{ createdAt: 'long ago' }, { name: 'CORVANTA MEMBER', initials: 'CM', year: 2023 }],
  [
    { firstName: 'Maria', lastName: 'de la Cruz', createdAt: '2025-06-01' },
    { initials: 'MC', year: 2025 },
  ],
])('names the holder %j', (user, holder) => {
  expect(describeHolder(user)).toMatchObject(holder);
});

const claimed = { vcvqClaimedAt: '2026-01-01', cvqToken: '1234.99' };

// A token without a claim date gives null, and so does a claim date with a zero token, even with 9
// in rewards. An empty rewards object still outranks the claimed token and gives '0'.
it.each([
  [{ user: { qvrToken: '50' }, rewards: { balance: 9 } }, null],
  [{ user: { ...claimed, cvqToken: '0' }, rewards: { balance: 9 } }, null],
  [{ user: claimed }, '1,234'],
  [{ user: claimed, rewards: { balance: 12.9 } }, '12'],
  [{ user: claimed, rewards: {} }, '0'],
])('shows for %j the vCVQ amount %s', (sources, amount) => {
  expect(shownVcvq(sources)).toBe(amount);
});

/*
 * Pins down the digits that cardNumber derives and the hint and reached state that
 * describeEarnRule gives.
 */
import { cardNumber } from './cardNumber';
import { cardStrings } from './cardStrings';
import { describeEarnRule } from './describeEarnRule';

// Ordinary multiplication would lose low bits once a product passes 2^53, and the digits would
// change.
it('derives a card number with true 32-bit arithmetic', () => {
  expect(cardNumber('cq-abc')).toBe('8027 0832 3878 1826');
});

it.each([
  [{ kind: 'like', dailyMax: 5, today: 5 }, '5/5 today', true],
  [{ kind: 'profile_bio' }, 'Missing: photo, bio (10+ characters)', false],
  [{ kind: 'profile_bio', done: true }, 'Done · earned', true],
  [{ kind: 'follower' }, 'per follower', false],
  [{ kind: 'unheard_of' }, undefined, undefined],
])('describes the earn rule %j', (details, hint, isReached) => {
  // The details come last, so a case overrides only the fields it names.
  const rule = { amount: 1, dailyMax: null, today: 0, done: false, ...details };
  const described = describeEarnRule(rule, ['photo', 'bio'], cardStrings.in('en'));
  expect([described?.hint, described?.isReached]).toEqual([hint, isReached]);
});

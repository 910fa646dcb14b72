/*
 * Checks how ledger entries become labels, levels and a total, and where the age text moves from
 * one unit to the next.
 */
import { formatAgo } from './formatAgo';
import { adaptLedgerToRewardsFeed, labelForLedgerEntry } from './rewardsFeed';

// The cascade cases fix the shape of the reference: the part before the level may be empty, as in
// order::L1, but its colon must be there, so order:L1 falls back to the general label.
test.each([
  ['', 'cascade:order:abc:L3:boost', 'Rank bonus · level 3', 3],
  ['', 'cascade:giftcard:x:y:L12:base', 'Community reward · level 12', 12],
  ['', 'cascade:order::L1:base', 'Community reward · level 1', 1],
  ['', 'cascade:order:L1:base', 'Network activity', null],
  ['', 'welcome_2024', 'Welcome bonus', null],
  ['onboarding', 'onboarding:kyc_light', 'Complete light KYC', null],
  ['onboarding', 'onboarding:first_store_sale', 'First Store Sale', null],
  ['onboarding', '', '', null],
  ['internal:transfer_out', '@liam', 'Network activity', null],
])('%s from "%s" reads "%s"', (eventType, sourceRef, label, level) =>
  expect(labelForLedgerEntry({ eventType, sourceRef })).toEqual({ label, level }),
);

it('totals what came in, and counts an unreadable amount as nothing', () => {
  const entries = ['5', '-6', '0.1', '0.2', 'abc'].map((amount, index) => ({
    id: String(index),
    eventType: '',
    sourceRef: '',
    amount,
    balanceAfter: '0',
    createdAt: '',
  }));
  // 5, 0.1 and 0.2 add up, while -6 and abc each add nothing.
  expect(adaptLedgerToRewardsFeed({ entries }).totalEarned).toBe('5.3');
});

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

// A negative age is a time in the future.
test.each([
  [-5 * MINUTE, 'just now'],
  [MINUTE - 1, 'just now'],
  [MINUTE, '1m ago'],
  [60 * MINUTE - 1, '59m ago'],
  [DAY - 1, '23h ago'],
  [7 * DAY - 1, '6d ago'],
])('%i ms ago is "%s"', (age, text) => {
  const now = Date.UTC(2026, 4, 20);
  expect(formatAgo(new Date(now - age).toISOString(), now)).toBe(text);
});

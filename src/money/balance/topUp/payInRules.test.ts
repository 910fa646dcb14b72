/*
 * Pins how typed amounts, transaction hashes and the time left are read or worded, edge values
 * included.
 */
import { balanceStrings } from '@/money/balance/balanceStrings';
import { DEFAULT_PAY_IN_CONFIG } from '@/money/balance/client/WalletOffline';

import { isTxHash, timeLeft, topUpAmount } from './payInRules';

// A dot before three digits could mean thousands or decimals, so "5.000" gives no amount instead
// of a guess.
it.each([
  ['12,5', 12.5],
  ['10000', 10_000],
  ['5.000', undefined],
  ['1.250,00', undefined],
  ['4.99', undefined],
  ['', undefined],
])('reads the top-up "%s" as %s', (typed, amount) =>
  expect(topUpAmount(typed, DEFAULT_PAY_IN_CONFIG)).toBe(amount),
);

it('takes only "0x" and 64 hexadecimal digits as a hash', () => {
  const hashes = [
    `0x${'aF'.repeat(32)}`,
    `0X${'a'.repeat(64)}`,
    `0x${'a'.repeat(63)}`,
    `0x${'a'.repeat(65)}`,
  ];
  expect(hashes.map(isTxHash)).toEqual([true, false, false, false]);
});

// With now at 0, the expiry equals the time left: 5400 seconds are 90 minutes, hence 1 h 30 min.
it.each([
  [5400, '1 h 30 min'],
  [59, '0 h 0 min'],
  [0, 'expired'],
])('words %d seconds left as "%s"', (seconds, text) => {
  expect(timeLeft(new Date(seconds * 1000).toISOString(), 0, balanceStrings.in('en'))).toBe(text);
});

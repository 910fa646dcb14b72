/*
 * Pins down which typed amounts and addresses a withdrawal accepts.
 */
import { isAddr } from '@/core/format/walletAddresses';
import { cleanAmountInput } from '@/lib/amount';
import { quoteAfterFee } from '@/money/wallet/forms/quoteAfterFee';

import { MIN_WITHDRAWAL } from './withdrawRules';

// The fee is 1%: "50,5" reads as 50.5 and pays out 50.5 × 0.99 = 49.995. Below 50 or above the
// balance there is no quote.
it.each([
  ['49.99', undefined],
  ['50', '49.5'],
  ['50,5', '49.995'],
  ['5.0.5', undefined],
  ['600.13', undefined],
  // "51,234" may be meant as thousands. The whole balance is clear.
  ['51,234', undefined],
  ['600.125', '594.12375'],
])('of 600.125 USDC, a typed %s pays out %s', (typed, receive) => {
  expect(quoteAfterFee(cleanAmountInput(typed), 600.125, MIN_WITHDRAWAL)?.receive.toFixed()).toBe(receive);
});

it('takes only whole addresses', () => {
  const digits = 'aB'.repeat(20);
  expect([` 0x${digits} `, `0X${digits}`, `0x${digits}0`].map(isAddr)).toEqual([true, false, false]);
});

/*
 * Checks the rounding of sale prices, the fallbacks for odd currencies and dates, and the limits
 * of a discount.
 */
import type { SaleEvent } from '@/market/home/sale/SaleEvent';

import { bfDate, bfMoney, isAllowed, salePriceOf } from './saleRules';

// 19.99 at 15 is 1699.15 cents, rounded to 1699.
test.each([
  [19.99, 15, 16.99],
  [10, 33, 6.7],
  [49.9, 20, 39.92],
])('%d at %d % comes to %d', (price, pct, sale) => expect(salePriceOf(price, pct)).toBe(sale));

it('writes a code that is no currency after the amount', () => {
  // Four letters make the formatter throw, which leads to the fallback.
  expect(bfMoney(12, 'euro', 'en')).toBe('12.00 EURO');
  expect(bfMoney(12.5, undefined, 'en')).toBe('€12.50');
  expect(bfDate('2026-11-30 rubbish', 'en')).toBe('2026-11-30');
});

it('allows both ends of the range', () => {
  const event = { minDiscountPct: 10, maxDiscountPct: 70 } as SaleEvent;
  expect([5, 10, 70, 71].map((pct) => isAllowed(pct, event))).toEqual([false, true, true, false]);
});

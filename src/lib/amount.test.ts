/*
 * Checks how typed amounts are read, refused, cleaned and converted to base units and back.
 */
import fc from 'fast-check';

import { cleanAmountInput, parseAmount, toBaseUnits, toDecimalText } from './amount';

it.each([
  ['1,5', '1.5'],
  ['1,000', '1'],
  [' .5 ', '0.5'],
  ['007.', '7'],
  ['١٢٫٥', '12.5'],
  ['१०', '10'],
  ['0.0000001', '0.0000001'],
])('reads %j as %s', (typed, amount) => {
  expect(parseAmount(typed)?.toFixed()).toBe(amount);
});

// '1.000,50' fails because its comma becomes a point, which leaves two.
it.each(['', '.', '1.2.3', '1.000,50', '-1', '1e3', '0x10', '1 000', 'Infinity'])('refuses %j', (typed) => {
  expect(parseAmount(typed)).toBeUndefined();
});

it('refuses surplus places instead of rounding them', () => {
  // Cut to two places this is 1, which no longer equals 1.005.
  expect(parseAmount('1.005', 2)).toBeUndefined();
  expect(parseAmount('1.500', 2)?.toFixed()).toBe('1.5');
});

it.each(['€ 1,5', '١٫٥', '١،٥', '1，5', '1。5', '１．５'])('keeps the decimal point of %j', (typed) => {
  expect(cleanAmountInput(typed)).toBe('1.5');
});

it('carries any token amount through text and back without drift or an exponent', () => {
  fc.assert(
    fc.property(fc.bigInt(0n, 10n ** 40n), fc.integer({ min: 0, max: 18 }), (units, decimals) => {
      // Units 15 with 1 decimal give '1.5', which scales back to 15n.
      const typed = toDecimalText(`${units}e-${decimals}`);
      // A refused parse becomes -1, which cannot equal units that start at 0.
      expect(toBaseUnits(parseAmount(typed, decimals) ?? -1, decimals)).toBe(units);
    }),
  );
});

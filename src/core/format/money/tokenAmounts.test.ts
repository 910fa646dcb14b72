import { formatPoints, formatTokenAmount } from './tokenAmounts';

it.each([
  [1234.5678901, '1,234.56789', '1,234'],
  [-1234.99, '-1,234.99', '-1,234'],
  ['-0.0000001', '0', '0'],
  ['0.0000005', '0.000001', '0'],
  [' 1e21 ', '1,000,000,000,000,000,000,000', '1,000,000,000,000,000,000,000'],
  ['1,234', '1,234', '1,234'],
  ['0x10', '0x10', '0x10'],
  ['', '0', '0'],
  [null, '0', '0'],
])('writes %p as the amount %s and the points %s', (value, amount, points) => {
  expect([formatTokenAmount(value), formatPoints(value)]).toEqual([amount, points]);
});

/*
 * Covers the money formatters together with the history, chart and address helpers that work on
 * the same amounts. Most tests are tables of an input and the exact text or number expected. The
 * last one runs the same rows through charting and grouping under a fixed clock.
 */
import { getFilteredChartData } from '@/core/format/getFilteredChartData';
import { getPercentageChange } from '@/core/format/getPercentageChange';
import { groupTransactionsByMonth } from '@/core/format/groupTransactionsByMonth';
import {
  getTransactionHistoryAmount,
  getTransactionHistoryConvertAmount,
} from '@/core/format/transactionHistory';
import { shortenAddress } from '@/core/format/walletAddresses';

import {
  convertBlance,
  convertBlanceWithDecimal,
  currencyFormatter,
  formatWithCommas,
  maskValue,
} from './amounts';

// The history test fakes the clock, and the tests after it must get the real one back.
afterEach(() => jest.useRealTimers());

// Amounts below 1 keep up to six decimals and larger ones two. Halves round away from zero, as
// -1.125 shows, and a negative too small to display loses its minus sign.
test.each([
  [1234.5678, '1,234.57'],
  [0.123456789, '0.123457'],
  ['12.5 USDT', '12.5'],
  [-1.125, '-1.13'],
  [9e-7, '0.000001'],
  [-1e-8, '0'],
  [undefined, 'NaN'],
])('the balance %p reads %s', (amount, text) => {
  expect(convertBlance(amount)).toBe(text);
});

// The unit is chosen before rounding, so 999,999 is divided by a thousand and reads 1000.0K, not
// 1.0M. Numeric text is shortened like a number from a thousand up, but below that it keeps its
// decimals.
test.each([
  [999.12345, {}, '999.1235'],
  [1250, {}, '1.3K'],
  [999_999, {}, '1000.0K'],
  [1e18, {}, '1.0Qi'],
  [-5000, {}, '-5,000'],
  ['1500', {}, '1.5K'],
  ['12.345678', {}, '12.345678'],
  [undefined, {}, '0'],
  [1234.5, { decimal: 2 }, '1.23K'],
  [12.3456, { maximumFractionDigits: 2 }, '12.35'],
  [12, { minimumFractionDigits: 6 }, '12.000000'],
])('%p with %j is shortened to %s', (amount, options, text) => {
  expect(currencyFormatter(amount, options)).toBe(text);
});

test('grouping, masking and shortening', () => {
  expect(convertBlanceWithDecimal(0.123456789)).toBe('0.12345679');
  expect([1234567, '1234.5678', 'abc', ' '].map((value) => formatWithCommas(value))).toEqual([
    '1,234,567',
    '1,234.5678',
    '0',
    ' ',
  ]);
  expect([maskValue(1234.56), maskValue(1234567890), maskValue('$1234.56 left', true)]).toEqual([
    '******',
    '********',
    '$1*** left',
  ]);
  // Eleven characters stay whole; from twelve, the first six and last four remain. A value that is
  // not text gives an empty string.
  expect(['0x123456789', '0x1234567890', 7].map((value) => shortenAddress(value))).toEqual([
    '0x123456789',
    '0x1234…7890',
    '',
  ]);
});

// Fees are taken off the amount, 10 - 0.4 = 9.6, but the row with `txType` "1" keeps its full
// amount.
test.each([
  [{ amount: 10, txFees: 0.4 }, '9.6'],
  [{ amount: '10.00', txFees: 12 }, '-2'],
  [{ amount: 10.5, txFees: 12 }, '1.5'],
  [{ amount: -10 }, '10'],
  [{ amount: 10.25, txFees: 0.1, txType: '1' }, '10.25'],
])('the net amount of %j is %s in both forms', (row, net) => {
  expect([getTransactionHistoryAmount(row), getTransactionHistoryConvertAmount(row)]).toEqual([net, net]);
});

// From 3 to 1 is -2 / 3, or -66.67 after rounding.
test.each([
  [110, 100, 10, true],
  [1, 3, -66.67, false],
  [-5, 0, 100, true],
  [0, 0, 0, false],
])('%d against %d is a change of %d', (current, previous, change, isUp) => {
  expect(getPercentageChange(current, previous)).toEqual({ change, isUp });
});

test('history is grouped by month and charted after a calendar cut-off', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 31, 12) });
  // Months count from 0 here, so these are 29 February at noon, 1 March and 9 March. The first is
  // exactly one month before the faked 31 March, since February has no 31st.
  const [cutOff, early, late] = [new Date(2024, 1, 29, 12), new Date(2024, 2, 1), new Date(2024, 2, 9)];
  const rows = [late, cutOff, early, late].map((txAt) => ({ txAt, amount: '2' }));

  // The row at the cut-off is missing, and the two rows of 9 March add up to 4.
  expect(getFilteredChartData(rows, 30)).toEqual([
    [early.getTime(), 2],
    [late.getTime(), 4],
  ]);
  // March comes first because the first row belongs to it; grouping applies no cut-off, so
  // February is still there.
  expect(groupTransactionsByMonth(rows).map(({ title, data }) => [title, data.length])).toEqual([
    ['March 2024', 3],
    ['February 2024', 1],
  ]);
});

/*
 * Checks the conversion to UTC on both sides of a clock change, and the names given to offsets.
 */
import { instantOf, zoneChoices } from './scheduleTime';

it('means the chosen time in the chosen zone, in winter as in summer', () => {
  // Just its clock counts; the day comes from the first argument.
  const ten = new Date(2030, 0, 1, 10);
  expect(instantOf(new Date(2030, 0, 5), ten, 11)).toBe('2030-01-04T23:00:00.000Z');
  expect(instantOf(new Date(2030, 6, 5), ten, 11)).toBe('2030-07-04T23:00:00.000Z');
});

it.each([
  [5.5, '(GMT+5:30)'],
  [-3.5, '(GMT-3:30)'],
  [1, '(GMT+1) Central European Time'],
])('names the offset %d', (offset, name) => {
  expect(zoneChoices(offset).filter(({ value }) => value === offset)).toMatchObject([{ name }]);
});

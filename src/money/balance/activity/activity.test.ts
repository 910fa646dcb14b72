/*
 * Checks the wording of movements, their grouping by day and the text that is shared. The samples
 * come from aMove, which fills in what a case leaves out, and the expected texts are those of the
 * English pack. The sharing tests read the message back from the device double instead of opening
 * a sheet.
 */
import { aMove } from '@/testing/aMove';
import { device } from '@/testing/device';

import { moveTitle } from './describeMove';
import { groupByDay } from './groupByDay';
import { fansMoveText } from './moveLabels';
import { moveStrings } from './moveStrings';
import { shareStatement } from './shareStatement';

const s = moveStrings.in('en');

// The order of the checks in moveTitle matters here: the first case is a transfer as well, yet its
// empty fans object is enough to win. The case with only an unknown label ends at the general
// spend title.
it.each<[Parameters<typeof aMove>[0], string]>([
  [{ kind: 'transfer', fans: {}, counterpart: 'maya' }, 'Corvanta Fans · @maya'],
  [{ sale: { kind: 'corvx', refund: true, ref: '42' } }, 'Refund · CorvX ride #42'],
  [{ kind: 'transfer', direction: 'in' }, 'From @user'],
  [{ label: 'giftcard', direction: 'in' }, 'Gift card · refund'],
  [{ kind: 'reward', label: 'bank_activation_refund' }, 'Account activation refund'],
  [{ label: 'anything' }, 'Payment'],
  [{ kind: 'reward', label: 'post' }, 'Reward · post'],
])('titles %j "%s"', (details, title) => expect(moveTitle(aMove(details), s)).toBe(title));

it('names the commission before the kind of a creator payment', () => {
  expect(fansMoveText({ role: 'fee', kind: 'tip', refund: true }, s)).toBe('Commission · Refund');
});

// The times carry no offset, so they and today are read as local time and the result does not
// depend on the machine's zone. The 08:00 movement joins the 00:10 one although a February
// movement lies between them.
it('gathers each day where its first movement stands, across the end of a month', () => {
  const times = ['2025-03-01T00:10', '2025-02-28T23:50', '2025-03-01T08:00', '2025-02-27T12:00'];
  const days = groupByDay(
    times.map((createdAt) => aMove({ createdAt })),
    s,
    Date.parse('2025-03-01T00:00'),
  );
  expect(days.map(({ label, moves }) => [label, moves.length])).toEqual([
    ['Today', 2],
    ['Yesterday', 1],
    ['Thu, Feb 27', 1],
  ]);
});

// Inside a quoted CSV field a quote is written twice, and the comma then no longer separates
// columns.
it('shares a description with a quote and a comma as one field', async () => {
  await shareStatement([aMove({ kind: 'reward', label: 'a "b", c' })], 'Ava');
  expect(device.shared[0]?.message).toBe(
    'Corvanta Black statement · Ava\nDate,Type,Description,Direction,Amount,Currency\n"2025-03-10T10:00:00.000Z","Reward","Reward · a ""b"", c","out","12.5","rAVUD"',
  );
});

it('says in what is shared which movements the service has left out', async () => {
  await shareStatement(
    Array.from({ length: 300 }, () => aMove({})),
    'Ava',
  );
  // The pattern leaves open what follows the date in the brackets, but the column header must
  // still start the next line.
  expect(device.shared[0]?.message).toMatch(
    /^Corvanta Black statement · Ava \(without transactions before Mar 10, 2025, .+\)\nDate,/,
  );
});

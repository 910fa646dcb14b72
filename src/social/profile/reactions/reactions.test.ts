/*
 * Checks when the reactions ask for another page and in which order their emoji are counted.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { countReactions } from './countReactions';
import { fetchReactions } from './fetchReactions';

const sandbox = setUpSandbox();

// The total is 12. Offset 10 with one item makes 11, so more is due; 11 with one makes 12 and ends
// it. The empty page ends it too, although 10 is short of 12.
test.each([
  ['fewer than the total are held', 10, [{ id: 1 }], true],
  ['the total is reached', 11, [{ id: 1 }], false],
  ['a page is empty', 10, [], false],
])('paging when %s', async (_case, offset, list, hasMore) => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('post/:id/liked-users', { data: { list, pagination: { total: 12 } } });
  expect(await fetchReactions('101', offset)).toMatchObject({
    hasMore,
    items: list.map(() => ({ reaction: '❤️' })),
  });
});

test('reactions stand by count, then by first appearance', () => {
  // The flame comes first but has one vote, so it ends last. The other two have two each, and the
  // heart occurs earlier.
  const people = ['🔥', '❤️', '😂', '😂', '❤️'].map((reaction) => ({ reaction }));
  expect(countReactions(people).map(({ emoji, count }) => emoji + count)).toEqual(['❤️2', '😂2', '🔥1']);
});

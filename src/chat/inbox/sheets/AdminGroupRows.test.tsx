/*
 * Checks that the rows include an own group that lies beyond the first page of recent chats.
 */
import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { AdminGroupRows } from './AdminGroupRows';

const sandbox = setUpSandbox();

it('offers a quiet group of one’s own, however many chats have had news since', async () => {
  await signInAs(sandbox, 'ava');
  const group = (id: number, name: string, ownerId: number) => ({ id, type: 'GROUP', name, ownerId });
  const recent = group(1, 'Neighbours', 2);
  // The total of 51 is one more than the first limit of 50, which is what makes the component ask
  // a second time.
  const answer = (...list: object[]) => ({ data: { list, pagination: { limit: 50, total: 51 } } });
  await sandbox.answer('GET conversation', answer(recent));
  // Book club, owned by member 1, is in this second answer only; the group in the first one
  // belongs to member 2.
  await sandbox.answer('GET conversation', answer(recent, group(2, 'Book club', 1)));
  // A service may leave out an empty list.
  await sandbox.answer('GET conversation/pinned', { data: {} });
  await render(<AdminGroupRows userId="1" onPick={jest.fn()} />, { wrapper: onScreen });
  await screen.findByText('Book club');
  // The second request asks for all 51 from the start, not for the one that was missing.
  const asked = await sandbox.requests('GET conversation');
  expect(asked.map(({ query }) => [query.type, query.limit])).toEqual([
    ['GROUP', '50'],
    ['GROUP', '51'],
  ]);
});

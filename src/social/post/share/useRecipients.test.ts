/*
 * Runs the hook against a sandbox and checks who is offered for a search and for none. Chats and
 * people come from separate requests, so the tests hold or replace single answers to decide what
 * arrives and when.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { blockUser } from '@/social/safety/safetyApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import type { ShareRecipient } from './ShareRecipient';
import { useRecipients } from './useRecipients';

const sandbox = setUpSandbox();
const LIAM = '2';

test('a blocked member is not offered, though the chat with them is there', async () => {
  await signInAs(sandbox);
  // Mounts the hook afresh for each look, so that the second one is not just the state left over
  // from before the block.
  const offered = async () => {
    const { result, unmount } = await renderHook(() => useRecipients('', []));
    // Without this wait a list that is still empty would pass the not.toContain check below.
    await waitFor(() => expect(result.current.recipients.length).toBeGreaterThan(1));
    const ids = result.current.recipients.map(({ userId }) => userId);
    await unmount();
    return ids;
  };
  expect(await offered()).toContain(LIAM);
  await blockUser(LIAM);
  expect(await offered()).not.toContain(LIAM);
});

// The people may come under users, under list or, for null, as the bare data. The numeric id 15 is
// expected as the string '15'.
test.each(['users', 'list', null])('people are found in an answer that holds them in %s', async (holder) => {
  await signInAs(sandbox);
  const found = [{ id: 15, username: 'jonas' }];
  await sandbox.answer('GET user', { data: holder ? { [holder]: found } : found });
  const { result } = await renderHook(() => useRecipients('jonas', []));
  await waitFor(() => expect(result.current.recipients).toMatchObject([{ userId: '15' }]));
});

test('a group is found that is not among the newest chats', async () => {
  await signInAs(sandbox);
  await sandbox.answer('GET conversation', { data: { list: [] } });
  const { result, rerender } = await renderHook(({ text }: { text: string }) => useRecipients(text, []), {
    initialProps: { text: '' },
  });
  // Waits until the recent chats have come back empty, so that the group found next has to come
  // from the full list, which loads only once there is a search term.
  await waitFor(() => expect(result.current).toMatchObject({ recipients: [], loading: false }));
  await rerender({ text: 'dolomites' });
  await waitFor(() => expect(result.current.recipients).toMatchObject([{ name: 'Dolomites crew' }]));
});

test('a friend who was picked before their chat was there stands there once', async () => {
  await signInAs(sandbox);
  const people = { data: [{ id: 2, username: 'liam' }] };
  // Both chat requests, for the recent and for all, are held back, so the friend is first found as
  // a person without a room and picked like that. The chat that arrives later has the same key,
  // user:2, which keeps the selected copy from standing beside it.
  const chats = await sandbox.hold('GET conversation', { times: 2 });
  await sandbox.answer('GET user', people);
  const { result, rerender } = await renderHook(
    ({ selected }: { selected: ShareRecipient[] }) => useRecipients('liam', selected),
    { initialProps: { selected: [] } },
  );
  await waitFor(() => expect(result.current.recipients).toHaveLength(1));
  await rerender({ selected: result.current.recipients });
  await chats();
  await waitFor(() =>
    expect(result.current).toMatchObject({ loading: false, recipients: [{ userId: LIAM }] }),
  );
});

test('a post meant for a person does not go to the chat with their shop', async () => {
  await signInAs(sandbox, 'chloe');
  const seller = { id: 3, username: 'sofia' };
  // A chat that is not PRIVATE gets the key room:9 and no userId. The person found by the search
  // is therefore not swapped for it, although she is its otherUser.
  const shopChat = { id: 9, type: 'ZIBBO', name: 'Terra Ceramics', ownerId: 3, otherUser: seller };
  await sandbox.answer('GET conversation', { data: { list: [shopChat] } }, { times: 2 });
  await sandbox.answer('GET user', { data: { list: [seller] } });
  const { result } = await renderHook(() => useRecipients('sofia', []));
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.recipients).toMatchObject([{ name: 'sofia', userId: '3' }]);
  expect(result.current.recipients[0]).not.toHaveProperty('roomId');
});

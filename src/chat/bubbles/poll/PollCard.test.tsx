/*
 * Puts votes on a poll through a room's history and a sandboxed service, and checks which vote and
 * which counts remain when a request is lost, held back or overtaken. openPoll signs a member in,
 * sends a poll and finds it in the history of a new room; the tests then vote through the rendered
 * card or by calling vote directly. Each of them stops a request or its answer, lets something
 * else happen meanwhile, and then lets go.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { sendChatMessage } from '@/chat/core/chatApi';
import { vote } from '@/chat/room/actions/messageActions';
import { createRoom, enterRoom } from '@/chat/room/createRoom';
import { listenToRoom } from '@/chat/room/history/listenToRoom';
import { bubbleHandlersOf } from '@/chat/room/list/bubbleHandlersOf';
import { openRoom } from '@/chat/room/openRoom';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { PollCard } from './PollCard';

const sandbox = setUpSandbox();
const VOTE = 'POST conversation/:id/message/:messageId/poll/vote';

/**
 * The card keeps the message as it was found here, while results looks it up in the history at
 * each call and so tells what a vote has changed.
 */
async function openPoll(anonymous = false) {
  await signInAs(sandbox, 'ava');
  const { id } = await sendChatMessage('501', {
    content: 'Tea?',
    mediaType: 'POLL',
    clientId: 'poll-1',
    meta: { poll: { question: 'Tea?', options: ['Yes', 'No'], multi: false, anonymous } },
  });
  const room = createRoom('501', '1', false);
  await room.history.refreshLatest();
  const message = room.history.find(id)!;
  const card = (
    <PollCard mine message={message} meId="1" fg="#000" sub="#000" handlers={bubbleHandlersOf(room)} />
  );
  return { id, room, card, results: () => room.history.find(id)?.meta?.pollResults };
}

it('takes no other vote while one is on its way, also after the room was left', async () => {
  const { card, results } = await openPoll();
  const { unmount } = await render(card, { wrapper: onScreen });
  const lose = await sandbox.stall(VOTE);
  await userEvent.press(screen.getByText('Yes'));
  await waitFor(async () => expect(await sandbox.requests(VOTE)).toHaveLength(1));
  await unmount();

  await render(card, { wrapper: onScreen });
  // Comes while the first vote is still out, and has to be dropped although the card that sent
  // that vote is gone.
  await userEvent.press(screen.getByText('No'));
  await act(async () => lose());
  await settle(sandbox);
  // Yes is option 0 and was pressed once: the second [0] is the same vote, sent again after the
  // loss. A [1] would mean that the tap on No got through.
  expect((await sandbox.requests(VOTE)).map(({ body }) => body)).toEqual([
    { options: [0] },
    { options: [0] },
  ]);
  // With the line free again the same tap counts, and as the poll takes one answer, [1] replaces
  // [0].
  await userEvent.press(screen.getByText('No'));
  await settle(sandbox);
  expect(results()).toMatchObject({ myVotes: [1] });
});

it.each(['hold', 'holdAnswer'] as const)(
  'shows whoever leaves the chat and comes back before the answer all votes, also in an anonymous poll (%s)',
  async (keep) => {
    const { id, room } = await openPoll(true);
    const leave = openRoom(room);
    const release = await sandbox[keep](VOTE);
    const voting = vote(room, room.history.find(id)!, [0]);
    await waitFor(async () => expect(await sandbox.requests(VOTE)).toHaveLength(1));
    leave();
    await sandbox.actAs('liam', 'POST', `/api/conversation/501/message/${id}/poll/vote`, { options: [1] });
    const found = enterRoom('501', '1', false);
    const leaveAgain = openRoom(found);
    await found.history.refreshLatest();
    await release();
    await voting;
    // Option 0 has ava's vote and option 1 has liam's, which was cast while she was away. myVotes
    // holds hers alone.
    expect(found.history.find(id)?.meta?.pollResults).toMatchObject({ counts: [1, 1], myVotes: [0] });
    leaveAgain();
  },
);

// In the last row ava votes 0 here and 1 elsewhere. A single choice replaces the one before, so
// the counts end at [0, 1] and not at [1, 1].
it.each([
  { voter: 'liam', anonymous: false, counts: [1, 1], myVotes: [0] },
  { voter: 'liam', anonymous: true, counts: [1, 1], myVotes: [0] },
  // On another phone.
  { voter: 'ava', anonymous: false, counts: [0, 1], myVotes: [1] },
])(
  'counts what $voter votes before the late answer to the own vote (anonymous: $anonymous)',
  async ({ voter, anonymous, counts, myVotes }) => {
    const { id, room, card, results } = await openPoll(anonymous);
    await SocketUtil.connect();
    const stops = listenToRoom(room);
    // Needed before the first vote: the counts below have to arrive while the answer to that vote
    // is held.
    await waitFor(async () => expect(await sandbox.isConnected('ava')).toBe(true));
    await render(card, { wrapper: onScreen });
    const release = await sandbox.holdAnswer(VOTE);
    await userEvent.press(screen.getByText('Yes'));
    await waitFor(() => expect(results()?.counts).toEqual([1, 0]));
    await sandbox.actAs(voter, 'POST', `/api/conversation/501/message/${id}/poll/vote`, { options: [1] });
    await waitFor(() => expect(results()?.counts).toEqual(counts));
    await act(async () => release());
    await settle(sandbox);
    // The same counts as before the release: the late answer must not undo the vote that overtook
    // it.
    expect(results()).toMatchObject({ counts, myVotes });
    stops.forEach((stop) => stop());
  },
);

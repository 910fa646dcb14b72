import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import type { BubbleHandlers } from '@/chat/bubbles/BubbleHandlers';
import { sendChatMessage } from '@/chat/core/chatApi';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { PollCard } from './PollCard';

const sandbox = setUpSandbox();
const VOTE = 'POST conversation/:id/message/:messageId/poll/vote';

it('takes no other vote while one is on its way, also after the room was left', async () => {
  await signInAs(sandbox, 'ava');
  const message = await sendChatMessage('501', {
    content: 'Tea?',
    mediaType: 'POLL',
    clientId: 'poll-1',
    meta: { poll: { question: 'Tea?', options: ['Yes', 'No'], multi: false, anonymous: false } },
  });
  const handlers = { onPatchMeta: jest.fn() } as Partial<BubbleHandlers> as BubbleHandlers;
  const card = <PollCard mine message={message} meId="1" fg="#000" sub="#000" handlers={handlers} />;
  const { unmount } = await render(card, { wrapper: onScreen });
  const lose = await sandbox.stall(VOTE);
  await userEvent.press(screen.getByText('Yes'));
  await waitFor(async () => expect(await sandbox.requests(VOTE)).toHaveLength(1));
  await unmount();

  await render(card, { wrapper: onScreen });
  await userEvent.press(screen.getByText('No'));
  await act(async () => lose());
  await settle(sandbox);
  expect((await sandbox.requests(VOTE)).map(({ body }) => body)).toEqual([
    { options: [0] },
    { options: [0] },
  ]);
  await userEvent.press(screen.getByText('No'));
  await settle(sandbox);
  expect(handlers.onPatchMeta).toHaveBeenLastCalledWith(message.id, {
    pollResults: expect.objectContaining({ myVotes: [1] }),
  });
});

/*
 * Tests the chat page of the inbox against the sandbox server: unsent messages, a new chat on its
 * way, a search without results and the choice of chats for a folder. Every test signs in before
 * it renders, and faults are set up before the step that should meet them.
 */
import { fireEvent, render, screen, userEvent, waitFor, within } from '@testing-library/react-native';

import { createRoom } from '@/chat/room/createRoom';
import { sendComposed } from '@/chat/room/queue/sendComposed';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { NewChat } from './NewChat';

const sandbox = setUpSandbox();

it('shows the very message that was not sent, until the other writes', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('POST conversation/:id/message', { status: 400 });
  // Not awaited: the message goes out on its own and fails with the 400 set above, and the list
  // then has to show its text.
  sendComposed(createRoom('503', '1', false), 'Three mugs', []);
  const { unmount } = await render(<NewChat isCurrent search="" />, { wrapper: onScreen });
  await screen.findByRole('button', { name: /^Sofia Marino.*Not sent, You: Three mugs, \d/ });
  await unmount();

  // Her answer arrives while no list is mounted. The second render must show her text, with the
  // mark for the unsent message after it.
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Two?' });
  await render(<NewChat isCurrent search="" />, { wrapper: onScreen });
  await screen.findByRole('button', { name: /^Sofia Marino.*, Two\?, .*Not sent/ });
});

it('shows in the list of people whose chat is on its way', async () => {
  await signInAs(sandbox, 'ava');
  // The request is held unanswered, so the loading sign stays long enough to be seen.
  await sandbox.hold('POST conversation/private');
  await render(<NewChat isCurrent search="" />, { wrapper: onScreen });
  await userEvent.press(screen.getByRole('button', { name: 'New chat' }));
  const hana = await screen.findByRole('button', { name: /@hana/ });
  await userEvent.press(hana);
  expect(within(hana).getByLabelText('Loading…')).toBeOnTheScreen();
});

it('calls no inbox empty because a search finds nothing', async () => {
  await signInAs(sandbox, 'ava');
  await render(<NewChat isCurrent search="nobody" />, { wrapper: onScreen });
  await screen.findByText('No results');
});

it('offers every chat for a folder, also those that the inbox has not loaded yet', async () => {
  await sandbox.run('chat/crowd', { member: 'ava', count: 60 });
  await signInAs(sandbox, 'ava');
  await render(<NewChat isCurrent search="" />, { wrapper: onScreen });
  await screen.findByRole('button', { name: /^Guest 1,/ });
  await userEvent.press(screen.getByRole('button', { name: 'New folder' }));
  // Set only once the first chats are on screen, so it hits the request for more and not the first
  // load.
  await sandbox.fail('GET conversation');
  await fireEvent(await screen.findByRole('checkbox', { name: 'Guest 1' }), 'endReached');
  // One stands in the inbox, behind the editor.
  const buttons = () => screen.queryAllByRole('button', { name: 'Try again' });
  await waitFor(() => expect(buttons()).toHaveLength(2));
  // Reaching the end again must not retry by itself. The first load, the failed request and the
  // press on the second button make three requests, and one more would make four.
  await fireEvent(screen.getByRole('checkbox', { name: 'Guest 1' }), 'endReached');
  await userEvent.press(buttons()[1]!);
  await waitFor(async () => expect(await sandbox.requests('GET conversation')).toHaveLength(3));
  await waitFor(() => expect(buttons()).toEqual([]));
});

/*
 * Renders the sheet for a signed-in member against the sandbox and finds rows by their accessible
 * names. The cases cover how a choice survives quick presses and where search results come from.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ForwardSheet } from './ForwardSheet';

const sandbox = setUpSandbox();
/**
 * One private chat, with neither of the two targets that the search has to find.
 */
const NEWEST = [{ id: 502, type: 'PRIVATE', otherUser: { id: 4, username: 'maya' } }];

it('keeps whom a double tap has chosen', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ForwardSheet meId="1" message={{ id: '1' } as ChatMessage} onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  const row = await screen.findByRole('button', { name: /@liam/ });
  // The presses come 200 ms apart on the same spot. If both reached `toggle`, the second would
  // undo the choice and disable Send.
  for (const timestamp of [1000, 1200])
    await fireEvent.press(row, { nativeEvent: { pageX: 100, pageY: 300, timestamp } });
  expect(screen.getByRole('button', { name: 'Send' })).toBeEnabled();
  expect(row).toBeSelected();
});

it.each([
  ['a friend by the name that the inbox shows', 'carter', /@liam/],
  ['a group that is not among the newest chats', 'dolom', /Dolomites crew/],
])('finds %s', async (_what, text, name) => {
  await signInAs(sandbox, 'ava');
  // The first answer holds the newest ones alone.
  await sandbox.answer('GET conversation', { data: { list: NEWEST } });
  await render(<ForwardSheet meId="1" message={{ id: '1' } as ChatMessage} onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  await fireEvent.changeText(screen.getByPlaceholderText('Search chats or people'), text);
  expect(await screen.findByRole('button', { name })).toBeOnTheScreen();
});

/*
 * Renders LiveChat over a store made by hand and checks that blocked members' lines are gone.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { createStore } from '@/lib/createStore';
import { blockUser } from '@/social/safety/safetyApi';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import type { LiveTalk } from './createLiveTalk';
import { LiveChat } from './LiveChat';

const sandbox = setUpSandbox();

it('is without what blocked members say, whether they were blocked earlier or just now', async () => {
  await signInAs(sandbox, 'ava');
  // Blocks go by id and the chat by name: 2 is liam, and 7 further down is kenji.
  await sandbox.actAs('ava', 'POST', '/api/user/block/2');
  const chat = createStore(
    ['liam', 'kenji', 'maya'].map((user) => ({ id: user, user, text: `I am ${user}` })),
  );
  // LiveChat reads nothing of the talk but its chat store, so this much will do.
  await render(<LiveChat talk={{ chat } as unknown as LiveTalk} />, { wrapper: onScreen });
  // An entry's children are the name and then the text, hence index 1.
  const said = () => screen.queryAllByText(/I am/).map(({ props }) => props.children[1]);
  await waitFor(() => expect(said()).toEqual(['I am kenji', 'I am maya']));
  await act(() => blockUser(7));
  await waitFor(() => expect(said()).toEqual(['I am maya']));
});

/*
 * Opens the reactions to post 101, blocks one of the people in them and expects that row to go
 * while another stays.
 */
import { act, render, screen } from '@testing-library/react-native';

import { blockUser } from '@/social/safety/safetyApi';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { UsersLikedPost } from './UsersLikedPost';

const sandbox = setUpSandbox();

test('whoever is blocked on the profile that the list led to is not among the reactions any more', async () => {
  await signInAs(sandbox, 'ava');
  // The screen takes its post from the route's params, so the wrapper has to supply them.
  await render(<UsersLikedPost />, { wrapper: onScreenWith({ post: { id: '101' } }) });
  await screen.findByText('@liam');
  await act(() => blockUser('2'));
  expect(screen.queryByText('@liam')).toBeNull();
  expect(screen.getByText('@noah')).toBeOnTheScreen();
});

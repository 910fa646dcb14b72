/*
 * Checks what the two follow lists show when a member returns from a screen that covered them. An
 * empty list has to load again, while a filled one has to drop whoever was blocked meanwhile.
 */
import { act, screen } from '@testing-library/react-native';

import { blockUser } from '@/social/safety/safetyApi';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { FollowersPage } from './FollowersPage';
import { FollowingsPage } from './FollowingsPage';

const sandbox = setUpSandbox();

test('who follows their first people finds them in the list on the way back', async () => {
  await signInAs(sandbox, 'ava');
  // As it is until they have followed somebody on the screen that the button opens.
  await sandbox.answer('GET user/follow/:id/followings', { data: { followings: [] } });
  const { cover, uncover } = await renderCoverable(() => <FollowingsPage userId="1" />);
  await screen.findByRole('button', { name: 'Find people to follow' });

  await cover();
  // The return itself triggers the second request, because the list is still empty.
  await uncover();
  expect(await screen.findByText('@maya')).toBeOnTheScreen();
});

test.each([
  ['followers', FollowersPage],
  ['followings', FollowingsPage],
])('whoever is blocked on the profile that the list led to is not among the %s any more', async (_, Page) => {
  await signInAs(sandbox, 'ava');
  const { cover, uncover } = await renderCoverable(() => <Page userId="1" />);
  await screen.findByText('@liam');

  await cover();
  // A filled list is not asked for again on return, so the block must reach the rows through
  // `blockedMembers`.
  await act(() => blockUser('2'));
  await uncover();
  expect(screen.queryByText('@liam')).toBeNull();
  // Only the blocked member may go.
  expect(screen.getByText('@amara')).toBeOnTheScreen();
});

/*
 * Checks on a place's page that a block removes the member's posts, first without and then with a
 * working connection, and that unblocking brings them back. The counts tell the story: 19 posts at
 * first, 18, then 12, and 19 again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { PlaceScreen } from '@/maps/places/PlaceScreen';
import { fetchPost } from '@/social/post/fetchPost';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { blockUser, unblockUser } from './safetyApi';

const sandbox = setUpSandbox();

const posts = () => screen.queryAllByRole('link');

it('takes all posts of a blocked member off a long page, the one that the member has read even while the line is bad', async () => {
  await signInAs(sandbox, 'ava');
  await render(<PlaceScreen />, { wrapper: onScreenWith({ placeId: 'castle-gardens' }) });
  await settle(sandbox);
  for (let page = 2; page <= 3; page++) {
    await fireEvent(posts()[0]!, 'endReached');
    await settle(sandbox);
  }
  expect(posts()).toHaveLength(19);

  // Reading this one post tells the app who wrote it, which is all it can go by while the list
  // cannot be loaded.
  const read = await act(() => fetchPost('613'));
  await sandbox.fail('GET geo/places/:id/posts', { times: 100 });
  await act(() => blockUser(read!.createByUserId!));
  await settle(sandbox);
  // Just the post that was read is gone, 19 - 1.
  expect(posts()).toHaveLength(18);

  await act(() => sandbox.restore());
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  // Coming back to the foreground with the line restored takes off the other six as well, so the
  // member had seven of the 19.
  expect(posts()).toHaveLength(12);

  await act(() => unblockUser(read!.createByUserId!));
  await settle(sandbox);
  expect(posts()).toHaveLength(19);
});

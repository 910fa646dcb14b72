/*
 * Checks that the ring stores keep, drop and renew the right entries when loads fail, a member is
 * blocked, the account changes or the app returns from the background. Each test signs in as ava,
 * for whom a full load gives two own stories and seven rings of others.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { blockUser } from '@/social/safety/safetyApi';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getMyStory, getOtherStory, myStories, otherStories } from './storyRings';
import { useRefreshStoryUsers } from './storyUsers';

const sandbox = setUpSandbox();
/**
 * Own stories first, then the rings of others.
 */
const counts = () => [myStories.get().length, otherStories.get().length];

it('keeps the rings over a failed load, but not of a blocked member or for the next account', async () => {
  await signInAs(sandbox, 'ava');
  await Promise.all([getMyStory(), getOtherStory()]);
  await sandbox.fail('GET story/user/:id');
  await getOtherStory();
  expect(counts()).toEqual([2, 7]);
  // The answer is held back so that the block falls in the middle of a load. Without the filter in
  // `getOtherStory` the late answer would bring the blocked member back.
  const answer = await sandbox.holdAnswer('GET story/user/:id');
  const loading = getOtherStory();
  // The three are the first load, the failed one and the held one. Waiting for the third makes
  // sure that its request went out before the block.
  await waitFor(async () => expect(await sandbox.requests('GET story/user/:id')).toHaveLength(3));
  await blockUser(4);
  expect(counts()).toEqual([2, 6]);
  await answer();
  await loading;
  expect(counts()).toEqual([2, 6]);

  notifyAccountChange();
  expect(counts()).toEqual([0, 0]);
});

it('counts who has seen an own story while the member used another app', async () => {
  await signInAs(sandbox, 'ava');
  await renderHook(useRefreshStoryUsers, { wrapper: onScreen });
  await waitFor(() => expect(counts()).toEqual([2, 7]));
  const [story] = myStories.get();
  await act(() => device.app.setState('background'));
  // The view is posted while the app is in the background, so the higher count can only come from
  // the load on return.
  await sandbox.actAs('omar', 'POST', '/api/story/view', { storyId: Number(story?.id) });
  await act(() => device.app.setState('active'));
  await waitFor(() => expect(myStories.get()[0]?.viewedUsersCount).toBe((story?.viewedUsersCount ?? 0) + 1));
});

it('asks again for rings that a dropped line kept away', async () => {
  await signInAs(sandbox, 'ava');
  // Both lists lose their request, so the full counts can be reached only by asking again.
  await sandbox.drop('GET story/*');
  await sandbox.drop('GET story/user/:id');
  hurryIntervals();
  await renderHook(useRefreshStoryUsers, { wrapper: onScreen });
  await waitFor(() => expect(counts()).toEqual([2, 7]));
});

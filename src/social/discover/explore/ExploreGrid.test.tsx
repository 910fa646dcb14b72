/*
 * Renders the explore grid on a simulated device and counts its live video players. One test
 * covers a first load without a connection, the other the moments at which players start, stop or
 * must be left running.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { fetchPost } from '@/social/post/fetchPost';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { forgetExplore } from './exploreCache';
import { ExploreGrid } from './ExploreGrid';

const sandbox = setUpSandbox();

/**
 * Released players stay in the device's list, so they are filtered out to count the live ones.
 */
const players = () => device.players.video.filter(({ isReleased }) => !isReleased);
/**
 * The default velocity of 0 stands for a finger lifting off a list at rest.
 */
const scroll = (event: string, velocity = 0) =>
  fireEvent(screen.getByTestId('explore'), event, { nativeEvent: { velocity: { x: 0, y: velocity } } });

it('fills once the line is back', async () => {
  await signInAs(sandbox);
  await sandbox.drop('/api/*', { times: 2 });
  await render(<ExploreGrid />, { wrapper: onScreen });
  await waitFor(async () => expect(await sandbox.requests('/api/*')).toHaveLength(2));
  expect(players()).toHaveLength(0);
  // Any request that succeeds shows that the line is back; the grid then fills without being
  // mounted again.
  await act(() => fetchPost('101'));
  await waitFor(() => expect(players()).toHaveLength(4));
  // The cache outlives the rendered grid, so it is emptied for the next test.
  forgetExplore();
});

it('plays four videos, none while they fly by, and the same ones on as a finger lifts off', async () => {
  await signInAs(sandbox);
  await render(<ExploreGrid />, { wrapper: onScreen });
  await waitFor(() => expect(players()).toHaveLength(4));
  const first = players();
  await scroll('momentumScrollBegin');
  await scroll('momentumScrollEnd');
  // Compares the player objects themselves, since four new ones would also pass a count but would
  // restart the videos.
  expect(players().every((player, place) => player === first[place])).toBe(true);

  await scroll('momentumScrollBegin', 2);
  expect(players()).toHaveLength(0);
  await scroll('momentumScrollEnd');
  expect(players()).toHaveLength(4);

  await act(async () => device.app.setState('background'));
  expect(players()).toHaveLength(0);
  await act(async () => device.app.setState('active'));
  expect(players()).toHaveLength(4);
});

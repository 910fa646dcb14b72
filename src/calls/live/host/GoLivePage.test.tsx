/*
 * Checks that a host learns of a live that ended while the rooms were cut, with and without a
 * viewer in the room. It starts a live through the app, ends it behind the phone's back and waits
 * for the closing summary.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { openRoom } from '@/platform/mediaRoom';
import type { RoomOptions } from '@/platform/mediaRoom/MediaRoom';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';

const sandbox = setUpSandbox();

it.each([
  ['was alone', false],
  ['comes back together with a viewer', true],
])('tells a host whose live ended while the phone had no line, and who %s', async (_, isWatched) => {
  hurryIntervals();
  await renderApp(sandbox);
  await act(async () => testHandle.open('GoLive'));
  await fireEvent.press(await screen.findByLabelText('Start live', undefined, PATIENCE));
  // Whoever has no viewers yet is asked about, and stays on air.
  await waitFor(
    async () => expect((await sandbox.requests('POST live/:id/join')).length).toBeGreaterThan(1),
    PATIENCE,
  );
  // The microphone and the camera are on, so asking about the live has not ended it.
  expect(device.room.devices).toHaveLength(2);

  const ticket = await sandbox.actAs<{ data: RoomOptions }>('liam', 'POST', '/api/live/3/join');
  const viewer = isWatched ? openRoom(ticket.data) : undefined;
  // Waits until the viewer's room has people in it. Without a viewer the length is undefined,
  // which is not 0, and the wait is over at once.
  await waitFor(() => expect(viewer?.participants.get().length).not.toBe(0), PATIENCE);
  await sandbox.run('rooms/cut');
  await sandbox.actAs('ava', 'POST', '/api/live/3/end');
  await sandbox.run('rooms/restore');
  await screen.findByText('Great live!', undefined, PATIENCE);
  // The summary alone is not enough: both devices have to be off by then.
  expect(device.room.devices).toEqual([]);
  viewer?.leave();
});

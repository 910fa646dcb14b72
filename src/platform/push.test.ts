/*
 * Follows one push through the sandbox twice, first with the app in front and then in the
 * background, to show that it reaches either the listener or the tray and the background handler.
 */
import { waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { localNotifications } from './localNotifications';
import { push } from './push';

const sandbox = setUpSandbox();
const like = { notification: { title: 'Ben liked your post' }, data: { postId: '7' } };

it('hands a push to the app in front, and to the tray and the background handler otherwise', async () => {
  const [inFront, inBackground, onEvent] = [jest.fn(), jest.fn(), jest.fn()];
  push.setBackgroundHandler(inBackground);
  localNotifications.setBackgroundHandler(async () => {});
  const stops = [push.onMessage(inFront), localNotifications.onEvent(onEvent)];
  // Listening connects in its own time, so the push waits until the sandbox counts this device.
  await waitFor(async () => expect(await sandbox.read('devices')).toBe(1));

  await sandbox.push(like);
  await waitFor(() => expect(inFront).toHaveBeenCalledWith(expect.objectContaining(like)));
  expect(device.notifications.shown).toEqual([]);

  device.app.setState('background');
  await sandbox.push(like);
  await waitFor(() => expect(inBackground).toHaveBeenCalledTimes(1));
  await device.notifications.pressInBackground();

  // Still the one call from before: the second push did not reach the listener in front.
  expect(inFront).toHaveBeenCalledTimes(1);
  expect(onEvent).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'press', notification: expect.objectContaining({ data: like.data }) }),
  );
  stops.forEach((stop) => stop());
});

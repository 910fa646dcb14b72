/*
 * Plays three captures against a fake device: one that succeeds, one refused this time, and one
 * blocked for good.
 */
import { waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';

import { capturePhotoOrVideo } from './capturePhotoOrVideo';
import { watchBlockedCamera } from './watchBlockedCamera';

it('asks for a photo or a video, and leads to the settings once the camera was refused for good', async () => {
  const stop = watchBlockedCamera();
  device.pickers.choose('clip.mp4');
  const film = capturePhotoOrVideo();
  device.alerts.press('Video');
  expect(await film).toMatchObject({ kind: 'video' });

  device.permissions.set('CAMERA', 'denied');
  const refused = capturePhotoOrVideo();
  device.alerts.press('Photo');
  expect(await refused).toBeNull();
  // A plain refusal leaves no alert open; only the blocked case below offers the settings.
  expect(device.alerts.open).toEqual([]);

  device.permissions.set('CAMERA', 'never_ask_again');
  const blocked = capturePhotoOrVideo();
  device.alerts.press('Photo');
  expect(await blocked).toBeNull();
  device.alerts.press('Open settings');
  // The link may open some time after the press, so the test waits for it.
  await waitFor(() => expect(device.links.opened).toEqual(['app-settings:']));
  stop();
});

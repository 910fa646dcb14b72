/*
 * Checks that a first film plays without an error while the cache is left alone, and that
 * `limitVideoCache` sets the size a single time.
 */
import { act, render } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { device } from '@/testing/device';

import { limitVideoCache } from './limitVideoCache';

it('limits the cache once, and not as the first film begins', async () => {
  const onError = jest.fn();
  // A phone runs a module when something of it is first used.
  function FirstFilm() {
    const { VideoPlayer } = require('./VideoPlayer') as typeof import('./VideoPlayer');
    return <VideoPlayer uri="https://media.example/clip.mp4" onError={onError} />;
  }
  const { unmount } = await render(<FirstFilm />);
  await act(() => delay(50));
  expect(onError).not.toHaveBeenCalled();
  await unmount();

  await limitVideoCache();
  expect(device.players.videoCacheBytes).toBe(64 * 1024 ** 2);
  // Zero marks the device: had the second call set the size again, 64 MiB would stand here
  // instead.
  device.players.videoCacheBytes = 0;
  await limitVideoCache();
  expect(device.players.videoCacheBytes).toBe(0);
});

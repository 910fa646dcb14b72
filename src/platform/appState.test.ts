/*
 * Checks that the wait for a drawn screen ends on leaving the app, well before its three seconds
 * are over.
 */
import { delay } from 'es-toolkit';

import { device } from '@/testing/device';

import { whenDrawn } from './appState';

test('what waits for the first screen goes ahead as soon as the member leaves the app', async () => {
  const goAhead = jest.fn();
  void whenDrawn().then(goAhead);
  device.app.setState('active');
  await delay(0);
  expect(goAhead).not.toHaveBeenCalled();

  device.app.setState('background');
  await delay(0);
  expect(goAhead).toHaveBeenCalled();
  // Asked for in the background, it resolves at once.
  await whenDrawn();
});

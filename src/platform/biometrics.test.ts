/*
 * Checks that a prompt waits for the app to come to the front, and that a dropped prompt ends as
 * cancelled without blocking the next one.
 */
import { device } from '@/testing/device';

import { biometrics } from './biometrics';

it('asks for a finger once the app is in front, and can ask again', async () => {
  device.app.setState('background');
  const first = biometrics.prompt({ message: 'Unlock' });
  await Promise.resolve();
  device.app.setState('active');
  expect(await first).toBe('success');
  expect(await biometrics.prompt({ message: 'Pay' })).toBe('success');
});

it('asks again after a prompt that Android dropped as the app left the front', async () => {
  jest.useFakeTimers();
  device.phone.dropsNextPrompt = true;
  const dropped = biometrics.prompt({ message: 'Pay' });
  device.app.setState('background');
  // The countdown starts only on the return to the front, so this minute ends nothing; the 2000 ms
  // below outlast its 1500.
  await jest.advanceTimersByTimeAsync(60_000);
  device.app.setState('active');
  await jest.advanceTimersByTimeAsync(2000);
  expect(await dropped).toBe('cancelled');
  expect(await biometrics.prompt({ message: 'Pay' })).toBe('success');
});

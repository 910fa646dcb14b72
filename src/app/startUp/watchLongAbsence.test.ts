/*
 * Drives the absence watcher and the biometric prompt through a fake device, whose app state and
 * recorded prompts the tests set and read. Time passes by mocking `Date.now`, so minutes away cost
 * no real waiting.
 */
import { delay } from 'es-toolkit/promise';

import { handleBiometricAuth } from '@/accounts/lock/handleBiometricAuth';
import { appLock, isUnlocked } from '@/navigation/appLock';
import { biometrics } from '@/platform/biometrics';
import { filmWatched } from '@/platform/video/filmWatched';
import { device } from '@/testing/device';

import { watchLongAbsence } from './watchLongAbsence';

/**
 * The clock jumps between the two states, so the watcher sees the departure at the old time and
 * the return at the new one. The closing `delay(0)` lets the prompt's promises run before a test
 * looks.
 */
async function beAway(minutes: number) {
  device.app.setState('background');
  const back = Date.now() + minutes * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(back);
  device.app.setState('active');
  await delay(0);
}

it('asks after a long absence only where the answer opens the app', async () => {
  const stop = watchLongAbsence();
  await beAway(6);
  expect(device.phone.biometricPrompts).toEqual([]);

  appLock.send({ type: 'unlocked' });
  await beAway(4);
  expect(device.phone.biometricPrompts).toEqual([]);
  await beAway(6);
  expect(device.phone.biometricPrompts).toHaveLength(1);
  expect(isUnlocked()).toBe(true);
  stop();
});

it('leaves open the app of who watches a film in full screen', async () => {
  const stop = watchLongAbsence();
  appLock.send({ type: 'unlocked' });
  device.app.setState('background');
  const start = Date.now();
  for (const minutes of [4, 8]) {
    jest.spyOn(Date, 'now').mockReturnValue(start + minutes * 60_000);
    filmWatched.emit();
  }
  // Back at minute 9, one minute after the film's last sign at minute 8, so the absence stays
  // short.
  await beAway(1);
  expect(device.phone.biometricPrompts).toEqual([]);
  stop();
});

it('asks anew on the lock page when the phone ended its prompt because the member left', async () => {
  jest.spyOn(biometrics, 'prompt').mockImplementationOnce(async () => {
    device.app.setState('background');
    return 'cancelled';
  });
  const hasPassed = handleBiometricAuth();
  await delay(0);
  expect(device.phone.biometricPrompts).toEqual([]);
  // Only now may the second, unmocked prompt appear.
  device.app.setState('active');
  expect(await hasPassed).toBe(true);
});

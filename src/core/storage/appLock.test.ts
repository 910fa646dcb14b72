/*
 * Runs the app lock's PIN and biometric functions against a simulated device, whose plain storage
 * can be filled directly and whose secure store can be told to fail.
 */
import { device } from '@/testing/device';

import {
  getEnabledBiometry,
  getSecurityPin,
  removeAppLock,
  setBiometryEnabled,
  setSecurityPin,
} from './appLock';

test('a PIN in plain storage leaves it only once the secure store holds it', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  device.storage.values.set('securityPin', '1234');

  device.secureStore.failNext('write');
  expect(await getSecurityPin()).toBe('1234');
  expect(device.storage.values.get('securityPin')).toBe('1234');

  // The secure write works this time, so this read moves the PIN across; the one after it has no
  // plain copy left to fall back on.
  expect(await getSecurityPin()).toBe('1234');
  expect(device.storage.values.has('securityPin')).toBe(false);
  expect(await getSecurityPin()).toBe('1234');
  warn.mockRestore();
});

test('removing the lock leaves no copy of the PIN and no biometric marker', async () => {
  await setSecurityPin('1234');
  await setBiometryEnabled();
  // Were this copy left behind, the next read would miss in the secure store, return "0000" and
  // store it there again.
  device.storage.values.set('securityPin', '0000');

  await removeAppLock();
  expect([await getSecurityPin(), await getEnabledBiometry()]).toEqual([null, null]);
});

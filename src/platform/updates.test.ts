/*
 * Checks that an update the server takes back also counts as something to fetch.
 */
import { device } from '@/testing/device';

import { updates } from './updates';

it('has something to fetch also when the server takes an update back', async () => {
  expect(await updates.check()).toBe(false);
  device.app.takeBackUpdate();
  expect(await updates.check()).toBe(true);
});

/*
 * Checks that a draft stored before the phone's storage is damaged can still be read afterwards.
 */
import { device } from '@/testing/device';

import { storage } from './storage';

it('keeps what can be read when the phone went off in the middle of a write', async () => {
  await storage.setItem('draft', 'Dear Ben');
  device.storage.damage();
  expect(await storage.getItem('draft')).toBe('Dear Ben');
});

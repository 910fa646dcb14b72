/*
 * Checks how a stored text and a default combine into a flag, and which wins when a choice
 * overlaps the read.
 */
import { storage } from '@/platform/storage';

import { createStoredFlag } from './createStoredFlag';

// Text other than "1" and "0" leaves the default, so "false" over `true` stays `true`.
it.each([
  ['1', false, true],
  ['0', true, false],
  ['true', false, false],
  ['false', true, true],
])('reads a stored "%s" over the default %s as %s', async (stored, initial, expected) => {
  await storage.setItem('flag', stored);
  expect(await createStoredFlag('flag', initial).load()).toBe(expected);
});

it('keeps a choice that was made during the read', async () => {
  await storage.setItem('flag', '0');
  const flag = createStoredFlag('flag', false);
  // Not awaited, so that `set` runs while the read of "0" is still pending.
  const loading = flag.load();
  flag.set(true);

  expect(await loading).toBe(true);
  expect(await storage.getItem('flag')).toBe('1');
});

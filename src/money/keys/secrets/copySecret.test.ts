/*
 * Checks when a copied secret leaves the clipboard, on a faked clock. Each case copies first, then
 * moves time or the app's state and reads what is left.
 */
import { clipboard } from '@/platform/clipboard';
import { device } from '@/testing/device';

import { copySecret } from './copySecret';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const clipboardAfter = (ms: number) => jest.advanceTimersByTimeAsync(ms).then(clipboard.read);

it('wipes ten seconds after the last copy', async () => {
  await copySecret('key', 'Copied');
  await clipboardAfter(6000);
  await copySecret('key', 'Copied');
  // The second copy at 6 s cancels the first wipe, due at 10 s. The key is still there at 15,999
  // ms and gone at 16,000.
  expect([await clipboardAfter(9999), await clipboardAfter(1)]).toEqual(['key', '']);
});

it('leaves alone what the member copied since', async () => {
  await copySecret('key', 'Copied');
  await clipboard.write('a recipe');
  expect(await clipboardAfter(20_000)).toBe('a recipe');
});

it('wipes on the return when the timer slept in the background', async () => {
  await copySecret('key', 'Copied');
  device.app.setState('background');
  // Moves the clock without running timers, so only the return to the front can start the wipe.
  jest.setSystemTime(Date.now() + 30_000);
  device.app.setState('active');
  expect(await clipboardAfter(0)).toBe('');
});

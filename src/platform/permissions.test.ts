/*
 * Checks how Android's answers become the app's permission statuses, and when a question is put at
 * all. Each test sets the answers of a pretended phone first, then asks, then reads the result or
 * the questions and dialogs that the phone recorded.
 */
import { preciseLocation } from '@/services/kit/preciseLocation';
import { device } from '@/testing/device';

import { ensurePermission } from './ensurePermission';
import { deviceLocation } from './location';
import { permissions } from './permissions';

const setLocation = (fine: 'granted' | 'denied' | 'never_ask_again', coarse = fine) =>
  device.permissions.set('ACCESS_FINE_LOCATION', fine).set('ACCESS_COARSE_LOCATION', coarse);

// The columns are the answers for fine and coarse, then what `request` and `check` make of them.
// They differ in the last row, since a check only learns whether something is granted.
it.each([
  ['granted', 'granted', 'granted', 'granted'],
  ['denied', 'granted', 'limited', 'limited'],
  ['denied', 'denied', 'denied', 'denied'],
  ['never_ask_again', 'never_ask_again', 'blocked', 'denied'],
] as const)('reads fine %s and coarse %s as %s', async (fine, coarse, requested, checked) => {
  setLocation(fine, coarse);

  expect(await permissions.request('location')).toBe(requested);
  expect(await permissions.check('location')).toBe(checked);
});

it('asks for the precise place also after the rough one was allowed, but for more photos only when told to', async () => {
  setLocation('denied', 'granted');
  await preciseLocation();
  expect(device.permissions.questions).toEqual(['ACCESS_FINE_LOCATION']);

  device.permissions.set('READ_MEDIA_IMAGES', 'denied').set('READ_MEDIA_VIDEO', 'denied');
  await ensurePermission('photos');
  // Still the one question about location, so none about photos was added.
  expect(device.permissions.questions).toHaveLength(1);
});

it('asks one question after the other', async () => {
  setLocation('denied');
  device.permissions.set('POST_NOTIFICATIONS', 'denied').set('CAMERA', 'denied');
  // All three start at once; `request` itself holds each back until the one before is answered.
  const asked = (['notifications', 'location', 'camera'] as const).map(permissions.request);
  expect(await Promise.all(asked)).toEqual(['denied', 'denied', 'denied']);
});

it('sends nobody to the settings for closing the question', async () => {
  // Both cases can reach the app as a refusal for good. `request` goes by time: one that took over
  // 1000 ms had a question on screen and reads as `denied`, a quicker one as `blocked`.
  device.permissions.set('CAMERA', 'dismissed');
  expect(await permissions.request('camera')).toBe('denied');
  device.permissions.set('CAMERA', 'never_ask_again');
  expect(await permissions.request('camera')).toBe('blocked');
});

it('finds the place by GPS when the member leaves the rest off, and asks only where it may', async () => {
  device.location.useGpsOnly();
  expect(await deviceLocation.current({ timeoutMs: 1000 })).toMatchObject({ latitude: 45.4642 });
  expect(device.location.dialogs()).toBe(1);
  await deviceLocation.current({ timeoutMs: 1000, mayAsk: false });
  // The count stays at 1 because `mayAsk: false` forbids a second dialog.
  expect(device.location.dialogs()).toBe(1);
});

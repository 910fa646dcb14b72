import { device } from '@/testing/device';

import { permissions } from './permissions';

it.each([
  ['granted', 'granted', 'granted', 'granted'],
  ['denied', 'granted', 'limited', 'limited'],
  ['denied', 'denied', 'denied', 'denied'],
  ['never_ask_again', 'never_ask_again', 'blocked', 'denied'],
] as const)('reads fine %s and coarse %s as %s', async (fine, coarse, requested, checked) => {
  device.permissions.set('ACCESS_FINE_LOCATION', fine).set('ACCESS_COARSE_LOCATION', coarse);

  expect(await permissions.request('location')).toBe(requested);
  expect(await permissions.check('location')).toBe(checked);
});

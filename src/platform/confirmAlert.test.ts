import { device } from '@/testing/device';

import { confirmAlert } from './confirmAlert';

it.each([
  ['the confirming button', () => device.alerts.press('Delete'), true],
  ['the cancelling button', () => device.alerts.press('Keep'), false],
  ['the back button', () => device.alerts.dismiss(), false],
])('settles on %s', async (_name, act, expected) => {
  const answer = confirmAlert({ title: 'Delete post?', confirmText: 'Delete', cancelText: 'Keep' });
  act();
  expect(await answer).toBe(expected);
});

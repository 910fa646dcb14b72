/*
 * Checks that a reload hides the starting link from the first read only, since that read takes the
 * mark away.
 */
import { device } from '@/testing/device';

import { links } from './links';
import { updates } from './updates';

it('reports the link that started the app at a start, but not again after a reload', async () => {
  device.links.initial = 'corvanta://post/101';
  await updates.reload();
  expect(await links.initial()).toBeNull();
  expect(await links.initial()).toBe('corvanta://post/101');
});

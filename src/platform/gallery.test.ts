/*
 * Checks that a space, "#", "[", "%" and "]" in a library path come out escaped in the item's
 * address, while its name keeps them.
 */
import type { Asset } from 'expo-media-library/legacy';

import { device } from '@/testing/device';

import { gallery } from './gallery';

it('escapes the raw paths that the photo library gives', async () => {
  const filename = 'Me #1 [100%].jpg';
  device.pickers.library.push({ uri: `file:///storage/My Photos/${filename}`, filename } as Asset);

  const { items } = await gallery.list({ first: 1 });

  expect(items).toMatchObject([
    { uri: 'file:///storage/My%20Photos/Me%20%231%20%5B100%25%5D.jpg', name: filename },
  ]);
});

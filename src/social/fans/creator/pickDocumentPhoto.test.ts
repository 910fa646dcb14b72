/*
 * Checks that picking a document photo leaves no file behind, on success and on failure.
 */
import { device } from '@/testing/device';

import { pickDocumentPhoto } from './pickDocumentPhoto';

test('no copy of an identity document stays on the phone, also when it cannot be scaled', async () => {
  device.pickers.choose('passport.jpg');
  await expect(pickDocumentPhoto()).resolves.toMatch(/^data:image\/jpeg;base64,/);
  expect(device.files.uris()).toEqual([]);

  // The second pick fails while scaling, so here the picker's copy is the file that must go.
  device.pickers.choose('passport.jpg');
  device.compression.failing = ['image'];
  await expect(pickDocumentPhoto()).rejects.toThrow('codec failed');
  expect(device.files.uris()).toEqual([]);
});

/*
 * Acts out a run that ended with a form open: a photo is picked and shrunk, a camera picture is
 * left over, and `wipePapers` then has to clear both.
 */
import { pickers } from '@/platform/pickers';
import { device } from '@/testing/device';

import { wipePapers } from './paperFiles';
import { shrinkPhoto } from './shrinkPhoto';

it('leaves no photo of a document behind when Android has ended the app with the form open', async () => {
  // It shares the picker's folder but is no JPEG, so the wipe must spare it.
  const ofUnsentMessage = 'file:///cache/ImagePicker/mug.mp4';
  device.files.put(ofUnsentMessage);
  device.pickers.choose('passport.jpg');
  const [photo] = (await pickers.pickFromLibrary()) ?? [];
  const { uri } = await shrinkPhoto(photo!, 'passport', { maxSide: 1800, quality: 0.8 });
  expect(device.files.uris()).toEqual(expect.arrayContaining([ofUnsentMessage, uri]));
  // The camera was in front.
  device.files.put('file:///cache/ImagePicker/selfie.jpg');
  await wipePapers();
  expect(device.files.uris()).toEqual([ofUnsentMessage]);
});

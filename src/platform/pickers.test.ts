/*
 * Tests the phone's pickers and the compression on a simulated device. Each case sets what the
 * member chooses or which step fails, then compares the answer with the files the device holds
 * afterwards.
 */
import { device } from '@/testing/device';

import { compression } from './compression';
import { pickers } from './pickers';

const contentOf = (uri = '') => device.files.read(uri).toString();

it('hands over photos as JPEGs, and leaves GIFs and videos as they are', async () => {
  device.pickers.choose('beach.heic', 'cat.gif', 'clip.mp4');
  const picked = await pickers.pickFromLibrary({ kind: 'mixed', limit: 3, quality: 0.8 });
  expect(picked).toMatchObject([
    { name: 'beach.jpg', mimeType: 'image/jpeg' },
    { name: 'cat.gif', mimeType: 'image/gif' },
    { name: 'clip.mp4', mimeType: 'video/mp4' },
  ]);
  expect(picked?.map(({ uri }) => contentOf(uri))).toEqual(['image of beach.heic', 'cat.gif', 'clip.mp4']);
  // Three, not four: the HEIC original is removed once its JPEG exists.
  expect(device.files.uris()).toHaveLength(3);
});

it('copies a document unless it is too large anyway', async () => {
  device.pickers.choose('a b.pdf');
  const [document] = (await pickers.pickDocuments()) ?? [];
  expect(document).toMatchObject({
    name: 'a b.pdf',
    uri: expect.stringMatching(/^file:.*a_b\.pdf$/),
    size: 7,
  });
  expect(contentOf(document?.uri)).toBe('a b.pdf');

  device.pickers.choose('film.pdf');
  // With 9 bytes against a limit of 8, the document is answered under its `content:` address and
  // never copied.
  Object.assign((device.pickers.answers[0] as object[])[0]!, { size: 9 });
  const [large] = (await pickers.pickDocuments({ maxBytes: 8 })) ?? [];
  expect(large).toMatchObject({ size: 9, uri: expect.stringMatching(/^content:/) });
});

it('answers no video that cannot be played', async () => {
  // This failure throws nothing by itself, so the compression has to notice it and reject.
  device.compression.failing = ['silently the video'];
  const uri = device.files.add('clip.mp4');
  await expect(compression.compressVideo(uri, { bitrate: 1, maxSize: 1 })).rejects.toThrow();
  // Only the source is left, so the failed attempt leaves no file behind.
  expect(device.files.uris()).toEqual([uri]);
});

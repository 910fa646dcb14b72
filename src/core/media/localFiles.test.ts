/*
 * Checks how an address becomes a file in the gallery: web addresses pass through the cache, local
 * files are handed over directly, and an error status stops before the save. The helpers that
 * derive the file names are also tested on their own.
 */
import { saveToGallery } from '@/core/media/localFiles';
import { fileNameFromUrl, safeName } from '@/lib/fileNames';
import { transfer } from '@/platform/transfer';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

test('a web address is downloaded under a safe name, and a local file is saved as it is', async () => {
  const local = device.files.add('photo.jpg');
  // Puts a file on the sandbox server for the downloads below to fetch.
  await transfer.uploadRaw(`${sandbox.url}/files/a%20b.jpg`, local, {
    headers: { 'Content-Type': 'image/jpeg' },
  });
  await saveToGallery(`${sandbox.url}/files/a%20b.jpg?x=1`, 'photo');
  // Players and browsers forgive the blank, too.
  await saveToGallery(`${sandbox.url}/files/a b.jpg`, 'photo');
  await saveToGallery(local, 'photo');

  // The encoded and the plain blank both end as an underscore, and the query is dropped. The
  // digits in front are the time of the download.
  const downloaded = expect.stringMatching(/^file:\/\/\/cache\/\d+_a_b\.jpg$/);
  expect(device.pickers.saved).toEqual([downloaded, downloaded, local]);
  for (const uri of device.pickers.saved) expect(String(device.files.read(uri))).toBe('photo.jpg');
});

test('an error status saves nothing', async () => {
  await expect(saveToGallery(`${sandbox.url}/files/gone.jpg`, 'photo')).rejects.toThrow('HTTP 404');
  expect(device.pickers.saved).toEqual([]);
});

test('names from outside cannot leave the folder', () => {
  // An empty path, a broken escape and a missing address all fall back to `file`.
  expect(
    ['https://a.test/', 'https://a.test/%E0%A4%A', undefined].map((url) => fileNameFromUrl(url)),
  ).toEqual(['file', 'file', 'file']);
  // A run of unsuitable characters becomes one underscore, and a long name keeps its last 80
  // characters, so the leading `a` is lost.
  expect(['../../keys', 'фото', `a${'b'.repeat(80)}`].map(safeName)).toEqual([
    '.._.._keys',
    '_',
    'b'.repeat(80),
  ]);
});

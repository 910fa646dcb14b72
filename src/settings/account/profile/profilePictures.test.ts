import { waitFor } from '@testing-library/react-native';

import { getUser } from '@/core/storage/storedUser';
import { files } from '@/platform/files';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { uploadCoverImage, uploadProfilePhoto } from './profilePictures';

const sandbox = setUpSandbox();
const photo = { uri: files.uriIn('cache', 'me.jpg'), name: 'me.jpg', mimeType: 'image/jpeg' };

beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  await files.write(photo.uri, 'picture');
});

it('keeps the old photo when the answer has no address', async () => {
  const before = await getUser();
  await sandbox.answer('PUT user/avatar', { data: { user: { id: 1 } } });

  await expect(uploadProfilePhoto('1', photo)).rejects.toThrow('no address');
  expect(await getUser()).toEqual(before);
});

it('takes over a picture whose answer got lost', async () => {
  const before = await getUser();
  await sandbox.lose('PUT user/avatar');
  await sandbox.lose('PUT user/photo-cover');

  await uploadProfilePhoto('1', photo);
  await uploadCoverImage('1', photo);
  const now = await getUser();
  expect(now?.avatarUrl).not.toBe(before?.avatarUrl);
  expect(now?.photoCoverUrl).not.toBe(before?.photoCoverUrl);
});

it('never puts an older picture over a newer one', async () => {
  const cut = await sandbox.stall('PUT user/avatar');
  const older = uploadProfilePhoto('1', photo).catch(() => undefined);
  await waitFor(async () => expect(await sandbox.requests('PUT user/avatar')).toHaveLength(1));
  await uploadProfilePhoto('1', photo);
  const newest = (await getUser())?.avatarUrl;

  await cut();
  await older;
  expect((await getUser())?.avatarUrl).toBe(newest);
});

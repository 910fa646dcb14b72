import { getUser } from '@/core/storage/storedUser';
import { files } from '@/platform/files';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { uploadProfilePhoto } from './profilePictures';

const sandbox = setUpSandbox();

it('keeps the old photo when the answer has no address', async () => {
  await signInAs(sandbox, 'ava');
  const before = await getUser();
  const uri = files.uriIn('cache', 'me.jpg');
  await files.write(uri, 'picture');
  await sandbox.answer('PUT user/avatar', { data: { user: { id: 1 } } });

  await expect(uploadProfilePhoto('1', { uri, name: 'me.jpg', mimeType: 'image/jpeg' })).rejects.toThrow(
    'no address',
  );
  expect(await getUser()).toEqual(before);
});

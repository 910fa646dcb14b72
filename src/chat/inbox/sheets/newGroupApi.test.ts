import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { newGroups, registerFile } from './newGroupApi';

const sandbox = setUpSandbox();

test('a group is made with the path of its uploaded picture, and an answer without a room is a failure', async () => {
  await signInAs(sandbox, 'ava');
  const picture = await registerFile({
    uri: device.files.add('photo'),
    name: 'photo',
    mimeType: 'image/png',
  });
  const draft = { name: 'Climbers', description: 'Tuesdays', picture, members: [{ id: '2' }, { id: '3' }] };

  expect(await newGroups.begin()(draft)).toMatchObject({ name: 'Climbers', avatarUrl: picture });
  const [request] = await sandbox.requests('POST conversation/group');
  expect(request?.body).toMatchObject({ avatarThumb: expect.stringMatching(/^files\/.*\.png$/) });

  await sandbox.answer('POST conversation/group', { data: {} });
  await expect(newGroups.begin()(draft)).rejects.toThrow('NO_ROOM');
});

import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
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

test('a group whose answer got lost is not made again when the groups cannot be read', async () => {
  await signInAs(sandbox, 'ava');
  const make = newGroups.begin();
  const draft = { name: 'Weekend', description: 'Lake', picture: '', members: [{ id: '2' }, { id: '3' }] };
  const tries: Promise<unknown>[] = [];
  await loseForGood(sandbox, 'POST conversation/group', 'GET conversation', async () => {
    tries.push(expect(make(draft)).rejects.toThrow());
  });
  await Promise.all(tries);
  await sandbox.answer('GET conversation', { data: {} });
  await expect(make(draft)).rejects.toThrow();
  expect(await make(draft)).toMatchObject({ name: 'Weekend' });
  expect(await sandbox.requests('POST conversation/group')).toHaveLength(1);
});

test('a group that a friend has made under the same name is not taken for the one that never arrived', async () => {
  await signInAs(sandbox, 'ava');
  const make = newGroups.begin();
  const draft = { name: 'Weekend', description: 'Lake', picture: '', members: [{ id: '2' }, { id: '3' }] };
  await sandbox.drop('POST conversation/group');
  await expect(make(draft)).rejects.toThrow();
  await sandbox.actAs('maya', 'POST', '/api/conversation/group', { name: 'Weekend', userIds: [1, 5] });
  expect(await make(draft)).toMatchObject({ ownerId: '1' });
});

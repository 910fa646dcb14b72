import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { publishStory } from './editor/create/publishStory';
import { takeOffOutdone } from './takeOffOutdone';

const sandbox = setUpSandbox();

test('a story that a slow server makes after it was sent again is taken off', async () => {
  await signInAs(sandbox, 'ava');
  const media = { path: device.files.add('pier.jpg'), type: 'image/jpeg', mediaType: 'image' as const };
  const story = { media, stickers: [], canvas: { aspect: 0.5625 }, caption: '', tagUserIds: [] };
  await sandbox.fail('POST story', { status: 504 });
  await expect(publishStory(story, 'draft')).rejects.toThrow();
  await publishStory(story, 'draft');
  const [late] = await sandbox.requests('POST story');
  await sandbox.actAs('ava', 'POST', '/api/story', late?.body as object);
  await takeOffOutdone();
  await takeOffOutdone();
  expect(await sandbox.requests('DELETE story/:id')).toMatchObject([{ path: '/api/story/802' }]);
});

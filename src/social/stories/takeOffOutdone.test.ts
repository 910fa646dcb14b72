/*
 * Plays through a story that is posted twice because the first answer never came, and checks which
 * copy is deleted. The first try fails with a 504, the second gets through as 801, and the late
 * first one then appears as 802.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { publishStory } from './editor/create/publishStory';
import { takeOffOutdone } from './takeOffOutdone';

const sandbox = setUpSandbox();

test.each([
  ['is taken off', undefined, '/api/story/802'],
  ['stays where the member has taken the other one off', '/api/story/801', '/api/story/801'],
])('a story that a slow server makes after it was sent again %s', async (_, byMember, takenOff) => {
  await signInAs(sandbox, 'ava');
  const media = { path: device.files.add('pier.jpg'), type: 'image/jpeg', mediaType: 'image' as const };
  const story = { media, stickers: [], canvas: { aspect: 0.5625 }, caption: '', tagUserIds: [] };
  await sandbox.fail('POST story', { status: 504 });
  await expect(publishStory(story, 'draft')).rejects.toThrow();
  await publishStory(story, 'draft');
  // The first request is the one that failed. Its recorded body is replayed below as the server's
  // late work.
  const [late] = await sandbox.requests('POST story');
  await sandbox.actAs('ava', 'POST', '/api/story', late?.body as object);
  if (byMember) await sandbox.actAs('ava', 'DELETE', byMember);
  await takeOffOutdone();
  // The second run must find nothing more to do: the list below has exactly one deletion, the
  // member's own included.
  await takeOffOutdone();
  expect(await sandbox.requests('DELETE story/:id')).toMatchObject([{ path: takenOff }]);
});

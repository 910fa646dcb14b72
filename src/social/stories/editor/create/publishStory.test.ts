/*
 * Checks how publishStory tells another try of one story from a different story, against a sandbox
 * that can hold, drop or lose the request. The payloads have equal contents apart from the file,
 * so the form id decides.
 */
import { waitFor } from '@testing-library/react-native';

import { fetchMyStories } from '@/social/stories/storiesApi';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { publishStory } from './publishStory';

const sandbox = setUpSandbox();

const photo = () => ({
  media: { path: device.files.add('photo'), type: 'image/jpeg', mediaType: 'image' as const },
  stickers: [],
  canvas: { aspect: 0.5625 },
  caption: '',
  tagUserIds: [],
});

test('takes another photo without a word for another story, also while the first is on its way', async () => {
  await signInAs(sandbox, 'ava');
  const release = await sandbox.hold('POST story');
  const first = publishStory(photo(), 'a/1');
  // The second story must start while the first is held, so this waits until the first request has
  // arrived.
  await waitFor(async () => expect(await sandbox.requests('POST story')).toHaveLength(1));
  const second = publishStory(photo(), 'b/1');
  await release();
  expect(await Promise.all([first, second])).toEqual([true, true]);
  expect(await sandbox.requests('POST story')).toHaveLength(2);
});

test('a story that found no line goes out again, though another phone has published one since', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.drop('POST story');
  await expect(publishStory(photo(), 'a/1')).rejects.toThrow();
  const files = [{ url: 'https://files.example/other.jpg', mimetype: 'image/jpeg', filename: 'other.jpg' }];
  await sandbox.actAs('ava', 'POST', '/api/story', { files });
  // Counted after the other phone's story is up, so that one can't pass for the story under test.
  const before = await fetchMyStories();

  // This time the story arrives and just its answer is lost, so the result must still be true,
  // with exactly one story more.
  await sandbox.lose('POST story');
  expect(await publishStory(photo(), 'a/1')).toBe(true);
  expect(await fetchMyStories()).toHaveLength(before.length + 1);
});

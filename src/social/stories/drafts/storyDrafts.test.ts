/*
 * Runs the draft store against the device double and checks both halves of a draft: the list in
 * storage and the copied files in the folder. Each test saves through the public functions, then
 * looks at what lies on the device or what comes back.
 */
import { device } from '@/testing/device';

import type { StoryDraftData } from './StoryDraft';
import { deleteStoryDraft, getStoryDraft, listStoryDrafts, saveStoryDraft } from './storyDrafts';

/**
 * Ends in the member's id, so it must match the key that the store builds for member 1.
 */
const KEY = 'storyDrafts:v1:1';

const snapshot = (path: string, caption = ''): StoryDraftData => ({
  media: { path, type: 'image/jpeg', mediaType: 'image' },
  layers: [],
  strokes: [],
  music: null,
  caption,
  background: '#000000',
  tagUserIds: [],
  base: { x: 0, y: 0, zoom: 1, rotation: 0 },
});
const draftFiles = () => device.files.uris().filter((uri) => uri.includes('/story-drafts/'));

it('copies a file once, for its member only, and removes it with the draft', async () => {
  const first = await saveStoryDraft('1', 'a', snapshot(encodeURI(device.files.add('my photo.jpg'))));
  // Storage holds a token and no absolute path. The 0 is the ordinal of the first file copied.
  expect(device.storage.values.get(KEY)).toMatch(/"draft-file:a\/\w+-0-my_photo\.jpg\|f"/);
  await saveStoryDraft('1', 'b', snapshot('/gone.jpg'));
  // The returned data already points into the draft's folder, so saving it again must not make a
  // second copy.
  const again = await saveStoryDraft('1', 'a', first.data);

  expect(draftFiles()).toEqual([again.data.media.path]);
  expect(again.createdAt).toBe(first.createdAt);
  // Draft a leads because it was saved last. The missing file of b could not be copied, so its
  // path stays as given.
  expect(await listStoryDrafts('1')).toMatchObject([{ id: 'a' }, { data: { media: { path: '/gone.jpg' } } }]);
  expect(await listStoryDrafts('2')).toEqual([]);

  await deleteStoryDraft('1', 'a');
  expect(await getStoryDraft('1', 'a')).toBeNull();
  expect(draftFiles()).toEqual([]);
});

// Captions that look like a path, a token or a file address must not be converted.
it.each(['/100% sure', 'draft-file:a/b', 'file:///cache/1/secret.txt'])(
  'stores the caption %s as typed',
  async (caption) => {
    await saveStoryDraft('1', 'a', snapshot('/gone.jpg', caption));
    expect((await getStoryDraft('1', 'a'))?.data.caption).toBe(caption);
  },
);

it('replaces a corrupt list, but never one that it could not read', async () => {
  device.storage.values.set(KEY, '{}');
  await saveStoryDraft('1', 'a', snapshot('/a.jpg'));
  // The failed read must reject the save, or a list holding only b would replace a.
  device.storage.failNext('read', KEY);
  await expect(saveStoryDraft('1', 'b', snapshot('/b.jpg'))).rejects.toThrow('Could not read');
  expect(await listStoryDrafts('1')).toMatchObject([{ id: 'a' }]);
});

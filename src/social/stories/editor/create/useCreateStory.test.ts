/*
 * Checks that useCreateStory keeps one id for each story through lost answers, changes, discards
 * and drafts. Each test mounts the hook for a signed-in member, publishes through publishPhoto,
 * and then looks at the requests, toasts or drafts that are left.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { StoryDraftData } from '@/social/stories/drafts/StoryDraft';
import { listStoryDrafts } from '@/social/stories/drafts/storyDrafts';
import type { CreateStoryParams } from '@/social/stories/editor/routes';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useCreateStory } from './useCreateStory';

const sandbox = setUpSandbox();

const photo = (name: string) => ({
  path: device.files.add(name),
  type: 'image/jpeg',
  mediaType: 'image' as const,
});

/**
 * Can be called twice in one test: the second call mounts a new hook, as when the screen is opened
 * again from a draft.
 */
async function openScreen(params: CreateStoryParams = {}) {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useCreateStory(params), { wrapper: onScreen });
  // Picks and sends in one go. open replaces the queue but leaves the draft id alone, so calling
  // this again without a cancel is another try of the same story. The names in others wait in the
  // queue behind the first.
  async function publishPhoto(name: string, caption = '', others: string[] = []) {
    const media = photo(name);
    await act(async () => result.current.open([media, ...others.map(photo)]));
    const payload = { media, stickers: [], canvas: { aspect: 0.5625 }, caption, tagUserIds: [] };
    await act(async () => result.current.publish.submit(payload));
  }
  return { result, publishPhoto };
}

test('a photo that follows a discarded one is a story of its own, whatever became of the first', async () => {
  const { result, publishPhoto } = await openScreen();
  await loseForGood(sandbox, 'POST story', 'GET story/me', () => publishPhoto('first.jpg'));
  await waitFor(() => expect(result.current.publish.busy).toBe(false));
  // cancel sets a new draft id. Without it the second photo would go out under the id of the
  // first, whose fate is unknown.
  await act(async () => result.current.cancel());
  await publishPhoto('second.jpg');
  await waitFor(async () => expect(await sandbox.requests('POST story')).toHaveLength(2));
});

test('a story whose answer got lost, and which is changed and sent again, is not called unpublished', async () => {
  const { result, publishPhoto } = await openScreen();
  await loseForGood(sandbox, 'POST story', 'GET story/me', () => publishPhoto('first.jpg'));
  await waitFor(() => expect(result.current.publish.busy).toBe(false));
  expect(device.toasts.at(-1)).toBe('No answer came, so this may have gone through.');
  // The caption is new but the id is not, so the member has to hear that the first version is up.
  await publishPhoto('first.jpg', 'Pier');
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^Your first try went through after all/));
});

test('the first of several photos, whose answer got lost, is not published again from its draft', async () => {
  const { result, publishPhoto } = await openScreen();
  await loseForGood(sandbox, 'POST story', 'GET story/me', () =>
    publishPhoto('first.jpg', '', ['second.jpg']),
  );
  await waitFor(() => expect(result.current.publish.busy).toBe(false));
  const data = { media: photo('first.jpg'), layers: [], caption: '' } as Partial<StoryDraftData>;
  // The draft is saved under the id the lost try was sent with, and that is what lets a later try
  // be recognised.
  await act(async () => result.current.saveDraft.submit(data as StoryDraftData));
  await waitFor(async () => expect(await listStoryDrafts('1')).toHaveLength(1));

  const [draft] = await listStoryDrafts('1');
  await (await openScreen({ draft })).publishPhoto('first.jpg');
  await waitFor(async () => expect(await listStoryDrafts('1')).toEqual([]));
  // The second try removed the draft as a published story does, yet sent nothing: the one request
  // is that of the first try.
  expect(await sandbox.requests('POST story')).toHaveLength(1);
});

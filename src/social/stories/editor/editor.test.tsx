/*
 * Checks the rules behind the story editor, mostly as plain functions: zoom steps, music, filter
 * results, drafts, the publish payload, error texts and collage cells. Two tests need more: one
 * runs the sheets hook, and the last renders the link composer against the sandbox.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { CodedError } from '@/core/http/CodedError';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { createLayer } from '@/social/stories/layers/layerRules';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { cellOf } from './collage/collageLayouts';
import { linkErrorText, storyErrorText } from './errorTexts';
import { toPublishPayload } from './output/StoryPublishPayload';
import { CheckedLinkComposer } from './sheets/CheckedLinkComposer';
import { useEditorSheets } from './sheets/useEditorSheets';
import {
  collectDraftData,
  mutesOriginal,
  startWork,
  stepZoom,
  withFilterResult,
  withMusic,
} from './StoryWork';

const sandbox = setUpSandbox();

const PHOTO: PickedMedia = { path: 'file:///a.jpg', type: 'image/jpeg', mediaType: 'image' };

// The third case moves by 0.25. The same step would take the other two to 0.35 and 4.15, so they
// show that the zoom stops at 0.5 and 4.
it.each([
  [0.6, -1, 0.5],
  [3.9, 1, 4],
  [1.13, 1, 1.38],
] as const)('steps the zoom from %d by %d', (zoom, direction, stepped) => {
  expect(stepZoom(zoom, direction)).toBe(stepped);
});

it('keeps one music sticker, and forgets a removed sound in a draft too', () => {
  // Three sounds follow one another, the first from the media itself, and only the last may leave
  // a sticker.
  const work = withMusic(withMusic(startWork({ ...PHOTO, music: { trackId: 1 } }), { trackId: 2 }), {
    trackId: 3,
  });
  expect(work.layers).toMatchObject([{ music: { trackId: 3 } }]);
  expect(mutesOriginal(work.music)).toBe(true);

  // The media started with a sound of its own. If the draft still carried it, startWork would
  // bring the removed music back.
  const draft = collectDraftData(withMusic(work, null));
  expect(startWork(draft.media, draft)).toMatchObject({ music: null, layers: [] });
});

it('puts the music sticker beside a question that stands in its place', () => {
  const slider = createLayer({ kind: 'slider', emoji: '🔥', question: 'How was it?' }, { y: 0.2 });
  const { layers } = withMusic({ ...startWork(PHOTO), layers: [slider] }, { trackId: 1 });
  // The slider is layer 0 and the music sticker layer 1. They must be more than a tenth of the
  // height apart.
  expect(Math.abs(layers[1]!.y - slider.y)).toBeGreaterThan(0.1);
});

it('drops what the filter editor cleared, and keeps the type of a video', () => {
  const video: PickedMedia = { path: 'v', type: 'video/webm', mediaType: 'video', overlayPath: 'o' };
  // An overlayPath that is present but undefined means it was cleared, so it has to replace the
  // old 'o'. The image type and the music of the result must not reach the video.
  const merged = withFilterResult(video, {
    overlayPath: undefined,
    type: 'image/jpeg',
    music: { trackId: 1 },
  });
  // toStrictEqual also fails on a key that is there with the value undefined, so the overlay key
  // itself has to be gone.
  expect(merged).toStrictEqual({ path: 'v', type: 'video/webm', mediaType: 'video' });
});

it('closes a sheet late without closing the one that came after it', async () => {
  const { result } = await renderHook(useEditorSheets);
  const { open, propsOf } = result.current;
  // All three calls use functions from the first render, before any update has shown. The late
  // onClose of the stickers must therefore go by the current state, and leave the text sheet open.
  await act(() => [open('stickers'), open('text'), propsOf('stickers').onClose()]);
  expect(result.current.propsOf('text').visible).toBe(true);
});

it('publishes only the interactive layers, and tags a member once', () => {
  const mention = () => createLayer({ kind: 'mention', userId: '2', username: 'liam' });
  const layers = [createLayer({ kind: 'emoji', text: '🔥' }), mention(), mention()];
  // The emoji is left out of the stickers, while both mentions stay and share one tag. The canvas
  // ratio 1920 / 1080 is rounded to 1.7778, and a caption of spaces becomes empty.
  expect(toPublishPayload({ ...startWork(PHOTO), layers, caption: '  ' }, PHOTO, 1920 / 1080)).toEqual({
    media: PHOTO,
    stickers: layers.slice(1),
    canvas: { aspect: 1.7778 },
    caption: '',
    tagUserIds: ['2'],
  });
});

// Each code is read in two places, when publishing and when checking a link, and the texts may
// differ. A code without a text of its own falls back to a general one.
it.each([
  ['STORY_LINK_VERIFIED_ONLY', 'Links are for verified', 'Verified accounts only'],
  ['STORY_LINK_HTTPS_ONLY', 'Only secure links', 'Only secure links'],
  ['STORY_LINK_ODD', 'not available right now', 'not valid'],
  ['', "Couldn't publish", 'not valid'],
])('explains the code "%s"', (code, atPublish, atCheck) => {
  expect(storyErrorText(code)).toContain(atPublish);
  expect(linkErrorText(new CodedError(code))).toContain(atCheck);
});

it('calls no link invalid that was one check too many', () => {
  // Status 429 means too many requests, which says nothing about the link.
  expect(linkErrorText({ response: { status: 429 } })).not.toContain('not valid');
});

it('lays out the photos left of a collage of four', () => {
  // With three photos in a layout for four, the first takes the whole left half and the third the
  // lower right quarter, which leaves the upper right to the second.
  expect(cellOf(0, 3, 'grid4')).toEqual({ left: 0, top: 0, width: 0.5, height: 1 });
  expect(cellOf(2, 3, 'grid4')).toEqual({ left: 0.5, top: 0.5, width: 0.5, height: 0.5 });
});

it('drops a link check that ends after Cancel, and blames no link for a dropped line', async () => {
  await signInAs(sandbox, 'maya');
  const onDone = jest.fn();
  await render(<CheckedLinkComposer visible kind="link" onClose={jest.fn()} onDone={onDone} />, {
    wrapper: withStore,
  });
  async function check(url: string) {
    await fireEvent.changeText(screen.getByPlaceholderText('https://'), url);
    await press('Done');
  }

  // The check is held so that Cancel comes before its answer. The composer stays mounted, as
  // visible never changes here, so a late answer could still reach onDone.
  const release = await sandbox.hold('story-sticker/link/check');
  await check('https://shop.example');
  await press('Cancel');
  await release();
  await check('https://blocked.example');
  await screen.findByText("This site has been reported and can't be linked.");
  await sandbox.drop('story-sticker/link/check');
  await check('https://shop.example');
  await screen.findByText('Check your connection and try again.');
  // Covers all three checks: the cancelled one, the blocked site and the dropped line.
  expect(onDone).not.toHaveBeenCalled();
});

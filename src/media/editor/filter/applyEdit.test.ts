/*
 * Runs `applyEdit` on a photo and a video against the test device and checks the members it
 * answers. `finish` begins with the edit the editor would open with and lays the change under test
 * over it.
 */
import { DEFAULT_FILTER } from '@/media/editor/looks/FilterParams';
import { decodePicture } from '@/media/editor/render/pictures';
import { device } from '@/testing/device';

import { applyEdit } from './applyEdit';
import { type EditableMedia, type MediaEdit, startEdit } from './MediaEdit';

/**
 * Its path and its original differ, so a render that started from the already filtered file would
 * show up in the tests.
 */
const photo: EditableMedia = {
  mediaType: 'image',
  path: '/filtered.jpg',
  originalPath: '/first.jpg',
  type: 'image/png',
};
const video: EditableMedia = {
  mediaType: 'video',
  path: '/clip.mp4',
  thumbnailUrl: '/filtered.jpg',
  originalThumbnailUrl: '/first.jpg',
};
const MONO = { params: { ...DEFAULT_FILTER, preset: 'mono' } };
// The crop's file is not among these, as the test that uses it renders nothing.
beforeEach(() =>
  ['file:///first.jpg', 'file:///texts.png', 'content://media/7'].forEach((uri) => device.files.put(uri)),
);

const rendered = expect.stringMatching(/cvrq-filter-\d+-\d+\.jpg$/);

const finish = async (media: EditableMedia, change: Partial<MediaEdit>, overlay?: string) =>
  applyEdit(
    media,
    { ...startEdit(media), ...change },
    'edited',
    overlay ? await decodePicture(overlay) : undefined,
  );

it.each([
  ['/first.jpg', 'file:///first.jpg'],
  ['content://media/7', 'content://media/7'],
])('renders a photo from its unfiltered source %s, at most 4096 wide', async (originalPath, address) => {
  const result = await finish({ ...photo, originalPath }, MONO);
  expect(device.skia.decoded).toEqual([address]);
  expect(result).toMatchObject({
    path: rendered,
    originalPath,
    width: 4096,
    height: 2731,
    type: 'image/jpeg',
    filterParams: MONO.params,
  });
});

it('keeps a crop for the next edit when no look is applied', async () => {
  // Both paths must name the crop, because `sourceOf` starts the next edit from `originalPath`.
  const result = await finish(photo, { replacement: { uri: '/crop.jpg', width: 10, height: 20 } });
  expect(result).toMatchObject({
    path: '/crop.jpg',
    originalPath: '/crop.jpg',
    width: 10,
    filterParams: undefined,
  });
});

// Only the second of the three calls renders. The first has a source but nothing to draw on it,
// and the third has a look but no source, yet still keeps its filter.
it('gives a video a thumbnail, a filter and an overlay only where the edit has them', async () => {
  expect(await finish(video, {})).toMatchObject({
    thumbnailUrl: '/first.jpg',
    filter: undefined,
    overlayPath: undefined,
  });
  expect(await finish(video, {}, '/texts.png')).toMatchObject({
    thumbnailUrl: rendered,
    filter: undefined,
    overlayPath: expect.stringContaining('cvrq-overlay-'),
  });
  expect(await finish({ mediaType: 'video' }, MONO)).toMatchObject({
    thumbnailUrl: undefined,
    filter: { grain: 0 },
  });
  expect(device.skia.compilations).toBe(1);
});

/*
 * Runs picks from the library and the camera against a simulated device and checks the order,
 * types, bitrates and errors that come out. A test queues answers or failures on `device`, calls
 * the launcher, then looks at the result and at what the device recorded. The bitrate rule is also
 * checked directly, without a pick.
 */
import { waitFor } from '@testing-library/react-native';

import { adaptiveVideoBitrate } from '@/core/media/compressVideo';
import { isEmptyPick, launchMedia, launchMediaLibrary } from '@/core/media/launchMedia';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

/**
 * At 21 MB the file is above the 20 MB under which a video is left as it is, so compression really
 * runs.
 */
function chooseLargeVideo(name: string) {
  const uri = device.files.add(name, Buffer.alloc(21 * 1024 * 1024));
  device.pickers.answers.push([
    { uri, name, type: 'video', mimeType: 'video/quicktime', width: 1, height: 1, lastModified: 0 },
  ]);
  return uri;
}

// Each row holds width, height, source bitrate and expected bitrate. The long side picks the tier,
// so 720 x 1280 gets 5,000,000 because 1280 is at least 1080. The second row has the same tier,
// but its source's 1,500,000 is lower and wins. Sizes that are not numbers count as 1920, hence
// 7,000,000.
test.each([
  [3840, 2160, 40_000_000, 7_000_000],
  [1280, 720, 1_500_000, 1_500_000],
  [720, 1280, 0, 5_000_000],
  [640, 480, undefined, 1_800_000],
  [NaN, undefined, NaN, 7_000_000],
])('%p x %p at %p is encoded at %d', (width, height, source, target) => {
  expect(adaptiveVideoBitrate(width, height, source)).toBe(target);
});

test('a pick keeps its order, shrinks wide photos and leaves a small video as it is', async () => {
  // Twice the 1920 limit, so that the photos have to shrink.
  device.compression.metadata.width = 3840;
  device.pickers.choose('a.png', 'b.webm', 'c.jpg');
  const picked = await launchMediaLibrary(true);

  expect(picked.map(({ path }) => String(device.files.read(path)))).toEqual([
    'image of a.png',
    'b.webm',
    'image of c.jpg',
  ]);
  expect(picked[0]).toMatchObject({ type: 'image/jpeg', width: 1920, height: 960 });
  expect(picked[1]).toMatchObject({ type: 'video/webm', thumbnailUrl: expect.any(String) });
});

test('a large video becomes an MP4, at no more than its own bitrate', async () => {
  device.compression.metadata.duration = 100;
  chooseLargeVideo('clip.mov');

  expect(await launchMediaLibrary()).toMatchObject([{ type: 'video/mp4' }]);
  // No fixed tier has 4,000,000, so this is the source's own rate: the size in the metadata times
  // 8, divided by the duration.
  expect(device.compression.videoRuns).toMatchObject([{ bitrate: 4_000_000, maxSize: 1920 }]);
});

test('a video that does not compress is sent as it is, with a warning', async () => {
  device.compression.failing = ['video'];
  const path = chooseLargeVideo('clip.mov');

  expect(await launchMediaLibrary()).toMatchObject([
    { path, type: 'video/quicktime', fileName: expect.stringMatching(/^video-\d+\.mov$/) },
  ]);
  // The code under test does not wait for the report to be sent, so it may arrive after the pick
  // has ended.
  await waitFor(async () => expect(JSON.stringify(await sandbox.calls())).toContain('compressVideoFallback'));
});

test.each([
  ['image', 'a.jpg', { message: 'Error compressing image' }],
  [
    'thumbnail',
    'a.mp4',
    { message: 'Video upload failed at createVideoThumbnail: codec failed', stage: 'createVideoThumbnail' },
  ],
] as const)('a failed %s fails the pick', async (step, name, failure) => {
  device.compression.failing = [step];
  device.pickers.choose(name);
  await expect(launchMediaLibrary()).rejects.toMatchObject(failure);
});

test('a refusal is told apart from a cancel', async () => {
  // The error's code, not its text "No", becomes the message that callers see.
  device.pickers.answers.push(Object.assign(new Error('No'), { code: 'ERR_PERMISSIONS' }));
  await expect(launchMedia()).rejects.toThrow('ERR_PERMISSIONS');
  // The queued refusal is used up, so this second call ends with nothing chosen.
  expect(await launchMedia().catch(isEmptyPick)).toBe(true);
});

import { expect, type Locator } from '@playwright/test';

/** The time of a stream runs on over a still picture, so the frames are counted. */
const frameOf = (video: HTMLVideoElement) => ({
  width: video.videoWidth,
  count: video.getVideoPlaybackQuality().totalVideoFrames,
});

/** The video has a picture, and it moves. */
export async function expectMoving(video: Locator): Promise<void> {
  await expect.poll(async () => (await video.evaluate(frameOf)).width).toBeGreaterThan(0);
  const { count } = await video.evaluate(frameOf);
  await expect.poll(async () => (await video.evaluate(frameOf)).count).toBeGreaterThan(count);
}

import { expect, type Locator } from '@playwright/test';

const frameOf = (video: HTMLVideoElement) => ({ width: video.videoWidth, time: video.currentTime });

/** The video has a picture, and it moves. */
export async function expectMoving(video: Locator): Promise<void> {
  await expect.poll(async () => (await video.evaluate(frameOf)).width).toBeGreaterThan(0);
  const { time } = await video.evaluate(frameOf);
  await expect.poll(async () => (await video.evaluate(frameOf)).time).toBeGreaterThan(time);
}

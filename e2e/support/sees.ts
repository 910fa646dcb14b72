import { expect, type Locator } from '@playwright/test';

import type { SandboxControls } from '../../sandbox/controls/client.ts';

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

/**
 * Pushes reach the phones. They register once the first screen has had time to draw, and once more if a part of it got no
 * answer.
 */
export async function expectPushesReach(sandbox: SandboxControls, phones = 1): Promise<void> {
  const reached = async () => {
    const requests = await sandbox.requests('POST fcm-token');
    return new Set(requests.filter(({ status }) => status === 200).map(({ body }) => JSON.stringify(body)))
      .size;
  };
  await expect.poll(reached).toBe(phones);
}

import { useEffect, useEffectEvent, useState } from 'react';

import { compressVideo } from '@/core/media/compressVideo';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { compression } from '@/platform/compression';

import { needsCompression } from './formMedia';

type Update = (changes: Partial<PickedMedia>) => void;

/** Gives a video the size and the thumbnail that it came without. One on the server has a thumbnail there. */
async function measure({ path, url, width, thumbnailUrl }: PickedMedia, onUpdate: Update) {
  if (width && (thumbnailUrl || url)) return;
  const still = await compression.videoThumbnail(path).catch(() => undefined);
  if (!still) return;
  onUpdate({
    ...(!width && { width: still.width, height: still.height }),
    ...(!thumbnailUrl && !url && { thumbnailUrl: still.uri }),
  });
}

/** A step that fails leaves the video as it is, which can still be published. */
async function compress({ path }: PickedMedia, onProgress: (progress: number) => void, onUpdate: Update) {
  const result = await compressVideo(path, onProgress).catch(() => path);
  const reencoded = { path: result, type: 'video/mp4', fileName: `video-${Date.now()}.mp4` };
  onUpdate({ compressed: true, ...(result !== path && reencoded) });
  onProgress(1);
}

/** Measures a video, and compresses a freshly picked one once. Answers the progress. */
export function useVideoPreparation(item: PickedMedia, onUpdate: Update): number {
  const [progress, setProgress] = useState(0);
  const start = useEffectEvent(async () => {
    await measure(item, onUpdate);
    if (needsCompression(item)) await compress(item, setProgress, onUpdate);
  });
  useEffect(() => void start(), []);
  return progress;
}

import { useEffect, useEffectEvent, useState } from 'react';

import { compressVideo } from '@/core/media/compressVideo';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { compression } from '@/platform/compression';

import { needsCompression } from './formMedia';

/** A step that fails leaves the video as it is, which can still be published. */
async function prepare(
  { path, thumbnailUrl }: PickedMedia,
  onProgress: (progress: number) => void,
  onUpdate: (changes: Partial<PickedMedia>) => void,
) {
  const still = thumbnailUrl ? undefined : await compression.videoThumbnail(path).catch(() => undefined);
  if (still) onUpdate({ thumbnailUrl: still.uri });

  const result = await compressVideo(path, onProgress).catch(() => path);
  const reencoded = { path: result, type: 'video/mp4', fileName: `video-${Date.now()}.mp4` };
  onUpdate({ compressed: true, ...(result !== path && reencoded) });
  onProgress(1);
}

/** Compresses a freshly picked video once, and gives it a thumbnail if it came without. Answers the progress. */
export function useVideoPreparation(
  item: PickedMedia,
  onUpdate: (changes: Partial<PickedMedia>) => void,
): number {
  const [progress, setProgress] = useState(0);
  const start = useEffectEvent(() => {
    if (needsCompression(item)) void prepare(item, setProgress, onUpdate);
  });
  useEffect(() => start(), []);
  return progress;
}

import type { PickedMedia } from '@/core/media/PickedMedia';
import { useLoad } from '@/lib/useLoad';
import { compression } from '@/platform/compression';
import { PHOTO_ASPECT } from '@/social/stories/layers/canvas';

/** A video fills the canvas, so it gives its shape. A clip that came without a size is measured by a frame. */
export function useCanvasAspect({ mediaType, path, width, height }: PickedMedia): number {
  const isVideo = mediaType === 'video';
  const frame = useLoad(isVideo && !(width && height) ? ['video-frame', path] : null, () =>
    compression.videoThumbnail(path),
  );
  if (!isVideo) return PHOTO_ASPECT;
  if (width && height) return width / height;
  return frame.data ? frame.data.width / frame.data.height : PHOTO_ASPECT;
}

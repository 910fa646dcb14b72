import { adaptiveVideoBitrate } from '@/core/media/compressVideo';
import { shortId } from '@/lib/phoneIds';
import { compression } from '@/platform/compression';
import { files } from '@/platform/files';

const MAX_PHOTO_SIDE_PX = 2560;
const MAX_VIDEO_SIDE_PX = 1920;

export interface MediaItem {
  path: string;
  mediaType?: 'image' | 'video';
  /** Its mime type. */
  type?: string;
}

export interface ScrubbedFile {
  path: string;
  mediaType: 'image' | 'video';
  mime: 'image/jpeg' | 'video/mp4';
  fileName: string;
}

export type OnProgress = (fraction: number) => void;

export const isVideo = ({ mediaType, type = '' }: Omit<MediaItem, 'path'>) =>
  mediaType === 'video' || type.toLowerCase().includes('video');

/**
 * Makes a photo or video anew, under a name that says nothing. Always, whatever its size: only so does it lose its
 * position and all that the camera wrote into it.
 */
export async function scrubMedia(item: MediaItem, onProgress?: OnProgress): Promise<ScrubbedFile> {
  const source = files.toUri(item.path);
  if (isVideo(item)) {
    const { width, height } = await compression
      .videoMetadata(source)
      .catch(() => ({ width: undefined, height: undefined }));
    const bitrate = adaptiveVideoBitrate(width, height);
    const path = files.toUri(
      await compression.compressVideo(source, { bitrate, maxSize: MAX_VIDEO_SIDE_PX, onProgress }),
    );
    if (path === source) throw new Error('corvnews: the video was not made anew');
    return { path, mediaType: 'video', mime: 'video/mp4', fileName: `cv-${shortId()}.mp4` };
  }
  const { uri } = await compression.compressImage(source, {
    maxWidth: MAX_PHOTO_SIDE_PX,
    maxHeight: MAX_PHOTO_SIDE_PX,
  });
  return {
    path: files.toUri(uri),
    mediaType: 'image',
    mime: 'image/jpeg',
    fileName: `cv-${shortId()}.jpg`,
  };
}

/** @public Several, in their order. One at a time, since each is held in memory. */
export async function scrubAll(
  items: readonly MediaItem[],
  onProgress?: (index: number, fraction: number) => void,
): Promise<ScrubbedFile[]> {
  const scrubbed: ScrubbedFile[] = [];
  for (const [index, item] of items.entries())
    scrubbed.push(await scrubMedia(item, (fraction) => onProgress?.(index, fraction)));
  return scrubbed;
}

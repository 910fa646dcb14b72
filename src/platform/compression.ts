import { Semaphore } from 'es-toolkit/promise';
import {
  ImageManipulator,
  type ImageLoadOptions,
  type ImageManipulatorContext,
  type ImageRef,
  SaveFormat,
} from 'expo-image-manipulator';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { getVideoMetaData, Video } from 'react-native-compressor';

import { endWithAccount } from '@/lib/endWithAccount';
import { fitWithin } from '@/lib/fitWithin';
import { files } from '@/platform/files';
import { stayAwakeFor } from '@/platform/stayAwake';

export interface Size {
  width: number;
  height: number;
}

export interface CropRect extends Size {
  x: number;
  y: number;
}

export interface ImageFile extends Size {
  uri: string;
}

export type ImageFormat = 'jpg' | 'png';

export interface ImageCompression {
  /** In the source's pixels; applied before the limits. */
  crop?: CropRect;
  maxWidth?: number;
  maxHeight?: number;
  /** From 0 to 1. */
  quality?: number;
  format?: ImageFormat;
}

export interface VideoCompression {
  /** In bits per second. */
  bitrate: number;
  /** The limit of the long side, in pixels. */
  maxSize: number;
  /** A smaller file is answered as it is. */
  minBytes?: number;
  /** From 0 to 1. */
  onProgress?: (progress: number) => void;
}

/** The width and height are as encoded: an upright video of a phone is a wide one that is turned. */
export interface VideoMetadata extends Size {
  /** In bytes. */
  size: number;
  durationSeconds: number;
}

/** Every result is a new file in the caches folder. */
export interface Compression {
  /** Re-encodes a picture, as JPEG unless told otherwise. */
  compressImage(uri: string, options?: ImageCompression): Promise<ImageFile>;
  compressVideo(uri: string, options: VideoCompression): Promise<string>;
  imageSize(uri: string): Promise<Size>;
  /** Turns a picture by a quarter, clockwise. */
  turnImage(uri: string): Promise<ImageFile>;
  videoMetadata(uri: string): Promise<VideoMetadata>;
  /** A frame as it is shown, so its size tells whether the video is upright. */
  videoThumbnail(uri: string, timeMs?: number): Promise<ImageFile>;
}

const PROGRESS_STEP_PERCENT = 20;

/** A photo can take 200 MB. */
const places = new Semaphore(2);

/** Native bitmaps are large and invisible to the garbage collector, so each is released by hand. */
async function withBitmap<Result>(
  edit: () => ImageManipulatorContext,
  read: (bitmap: ImageRef) => Result | Promise<Result>,
): Promise<Result> {
  await places.acquire();
  try {
    const context = edit();
    const bitmap = await context.renderAsync();
    try {
      return await read(bitmap);
    } finally {
      bitmap.release();
      context.release();
    }
  } finally {
    places.release();
  }
}

const open = (uri: string, limits?: ImageLoadOptions) =>
  ImageManipulator.manipulate(files.toUri(uri), limits);

export const compression: Compression = endWithAccount({
  async compressImage(uri, { crop, maxWidth, maxHeight, quality = 0.9, format } = {}) {
    const edit = () =>
      crop
        ? open(uri)
            .crop({ originX: crop.x, originY: crop.y, width: crop.width, height: crop.height })
            .resize(fitWithin(crop, maxWidth, maxHeight))
        : // Read no larger than it is needed.
          open(uri, { maxWidth, maxHeight });
    return withBitmap(edit, (bitmap) =>
      bitmap.saveAsync({ compress: quality, format: format === 'png' ? SaveFormat.PNG : SaveFormat.JPEG }),
    );
  },

  async compressVideo(uri, { bitrate, maxSize, minBytes = 0, onProgress }) {
    // The library's own minimum size has no effect on manual compression.
    if (((await files.sizeOf(uri)) ?? Infinity) < minBytes) return uri;
    const compressed = await stayAwakeFor(
      Video.compress(
        files.toUri(uri),
        { compressionMethod: 'manual', bitrate, maxSize, progressDivider: PROGRESS_STEP_PERCENT },
        onProgress,
      ),
    );
    try {
      // The library also answers a file that it could not finish, which no player opens.
      await getVideoMetaData(compressed);
    } catch (error) {
      await files.remove(compressed);
      throw error;
    }
    return compressed;
  },

  imageSize: (uri) =>
    withBitmap(
      () => open(uri),
      ({ width, height }) => ({ width, height }),
    ),

  turnImage: (uri) =>
    withBitmap(
      () => open(uri).rotate(90),
      (bitmap) => bitmap.saveAsync({ compress: 1, format: SaveFormat.JPEG }),
    ),

  async videoMetadata(uri) {
    const { width, height, size, duration } = await getVideoMetaData(files.toUri(uri));
    return { width, height, size, durationSeconds: duration };
  },

  videoThumbnail: (uri, timeMs = 0) =>
    getThumbnailAsync(files.toUri(uri), { time: Math.round(timeMs), quality: 0.8 }),
});

import { readFailure } from '@/core/http/readFailure';
import { MediaError } from '@/core/media/MediaError';
import { compression } from '@/platform/compression';

const MAX_SIDE_PX = 1920;
const MIN_BYTES = 20 * 1024 * 1024;

const BITRATES = [
  { fromSidePx: 1440, bitrate: 7_000_000 },
  { fromSidePx: 1080, bitrate: 5_000_000 },
  { fromSidePx: 720, bitrate: 3_000_000 },
];
const LOWEST_BITRATE = 1_800_000;

/** The bits per second to encode at: by the long side, and never above the source's own. */
export function adaptiveVideoBitrate(width?: number, height?: number, sourceBitrate = 0): number {
  const longSide = Math.max(width || 0, height || 0) || MAX_SIDE_PX;
  const target = BITRATES.find(({ fromSidePx }) => longSide >= fromSidePx)?.bitrate ?? LOWEST_BITRATE;
  return sourceBitrate > 0 ? Math.min(target, sourceBitrate) : target;
}

/** Answers the path of the re-encoded video; one under 20 MB is left as it is. */
export async function compressVideo(uri: string, onProgress?: (progress: number) => void): Promise<string> {
  // A video whose metadata cannot be read may still compress.
  const metadata = await compression.videoMetadata(uri).catch(() => undefined);
  const sourceBitrate = metadata?.durationSeconds
    ? Math.round((metadata.size * 8) / metadata.durationSeconds)
    : 0;
  const bitrate = adaptiveVideoBitrate(metadata?.width, metadata?.height, sourceBitrate);

  try {
    return await compression.compressVideo(uri, {
      bitrate,
      maxSize: MAX_SIDE_PX,
      minBytes: MIN_BYTES,
      onProgress,
    });
  } catch (cause) {
    throw new MediaError(
      `Error compressing video: ${readFailure(cause).message || 'unknown error'}`,
      'compress',
      cause,
    );
  }
}

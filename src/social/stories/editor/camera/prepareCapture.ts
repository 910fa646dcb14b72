/*
 * Turns a picked asset into the media record for an upload: a photo is compressed and labelled as
 * JPEG, a video is compressed and gets a thumbnail.
 */
import type { PickedMedia } from '@/core/media/PickedMedia';
import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
import type { PickedAsset } from '@/platform/pickers';

const LONG_VIDEO_MS = 90_000;
const LONG_VIDEO = { bitrate: 2_000_000, maxSize: 1280 };
const SHORT_VIDEO = { bitrate: 3_000_000, maxSize: 1920 };
const MIN_BYTES = 20 * 1024 * 1024;
const PHOTO = { maxWidth: 1920, quality: 1 };

/** Makes a shot or a picked file ready for an upload. */
export async function prepareCapture({
  kind,
  mimeType,
  size,
  name,
  durationMs = 0,
  ...asset
}: PickedAsset): Promise<PickedMedia> {
  const uri = files.toUri(asset.uri);
  if (kind === 'photo') {
    const photo = await compression.compressImage(uri, PHOTO);
    return { type: 'image/jpeg', size, mediaType: 'image', fileName: name, path: photo.uri };
  }
  // A clip of exactly 90,000 ms still counts as short and may be 1920 in size; one of 90,001 ms
  // gets the lower bitrate and 1280. An asset without a duration counts as 0 and so as short.
  const encoding = durationMs > LONG_VIDEO_MS ? LONG_VIDEO : SHORT_VIDEO;
  const path = await compression.compressVideo(uri, { ...encoding, minBytes: MIN_BYTES });
  // Width and height are those reported with the thumbnail, which is made from the source and not
  // from the compressed file.
  const { uri: thumbnailUrl, width, height } = await compression.videoThumbnail(uri);
  return { type: mimeType, size, mediaType: 'video', fileName: name, path, thumbnailUrl, width, height };
}

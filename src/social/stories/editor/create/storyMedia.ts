/*
 * Turns what the camera, the pickers or the crop modal hand over into the PickedMedia the editor
 * works with. buildStoryMedia compresses first and takes one of two ways, for a photo or a video,
 * while toPhotoMedia only reshapes a photo that needs no compression here.
 */
import { compressVideo } from '@/core/media/compressVideo';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { compression, type ImageFile } from '@/platform/compression';
import { files } from '@/platform/files';
import type { PickedAsset } from '@/platform/pickers';
import { EXPORT_H } from '@/social/stories/layers/canvas';

export const MAX_PHOTO_SIDE_PX = EXPORT_H;

/**
 * A duration above zero marks a video even when the mime type doesn't say so.
 */
export const isVideoAsset = ({ mimeType, durationMs }: PickedAsset) =>
  mimeType.startsWith('video') || Boolean(durationMs);

export function toPhotoMedia({
  uri,
  width,
  height,
  name,
  mimeType,
}: ImageFile & Partial<PickedAsset>): PickedMedia {
  return {
    path: files.toUri(uri),
    type: mimeType || 'image/jpeg',
    mediaType: 'image',
    fileName: name || String(Date.now()),
    width,
    height,
  };
}

/** Compresses a picked photo or video for the editor. Only a video reports progress. */
export async function buildStoryMedia(
  asset: PickedAsset,
  onProgress: (progress: number) => void,
): Promise<PickedMedia> {
  const { name, size } = asset;
  const uri = files.toUri(asset.uri);
  if (!isVideoAsset(asset)) {
    const smaller = await compression.compressImage(uri, {
      maxWidth: MAX_PHOTO_SIDE_PX,
      maxHeight: MAX_PHOTO_SIDE_PX,
    });
    return { ...toPhotoMedia({ ...smaller, name }), size };
  }

  // Zero is already a progress for the page, which hides its loader only at undefined, so the
  // loader shows before the first report.
  onProgress(0);
  const path = await compressVideo(uri, onProgress);
  // The thumbnail is taken from the picked video, and its width and height serve as those of the
  // media.
  const { uri: thumbnailUrl, width, height } = await compression.videoThumbnail(uri);
  return {
    path,
    type: asset.mimeType,
    mediaType: 'video',
    fileName: name || String(Date.now()),
    thumbnailUrl,
    width,
    height,
  };
}

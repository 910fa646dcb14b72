/*
 * Prepares a picked video for upload by compressing it and making its poster, and returns both as
 * picked media. Breadcrumbs mark the progress, and a `stage` variable follows the running step so
 * that the catch block can name it in the crash report and in the MediaError it throws. A local
 * video that does not compress goes on unchanged, while a failed thumbnail fails the whole call.
 */
import { readFailure } from '@/core/http/readFailure';
import { compressVideo } from '@/core/media/compressVideo';
import { MediaError } from '@/core/media/MediaError';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { videoExtensionOf } from '@/lib/mimeTypeOf';
import { compression } from '@/platform/compression';
import { crashReporter } from '@/platform/crashReporter';
import type { PickedAsset } from '@/platform/pickers';

type VideoAsset = Partial<PickedAsset> & { uri: string };

const MP4 = 'video/mp4';
const LOCAL_ADDRESS = /^(file:\/\/|content:\/\/|\/)/;

function leaveBreadcrumb(step: string, uri: string, data: object) {
  crashReporter.addBreadcrumb({
    category: 'media.upload.video',
    level: 'info',
    message: `createThumbnailVideo:${step}`,
    data: { uri: uri.slice(0, 80), ...data },
  });
}

/** Some phones cannot encode some videos. The original is then better than no video. */
async function compressOrKeep({ uri, size, durationMs }: VideoAsset): Promise<string> {
  try {
    return await compressVideo(uri);
  } catch (error) {
    // Only a file on the phone can be uploaded in place of the compressed one. For any other
    // address the error goes on to the caller, which reports it under the `compressVideo` stage.
    if (!LOCAL_ADDRESS.test(uri)) throw error;
    crashReporter.captureMessage('compressVideo failed on Android: uploading original', {
      level: 'warning',
      tags: { component: 'MediaUtil', stage: 'compressVideoFallback' },
      extra: { rawMessage: readFailure(error).message, fileSize: size, durationMs },
    });
    return uri;
  }
}

/** Compresses a picked video and makes its thumbnail. */
export async function createThumbnailVideo(asset: VideoAsset): Promise<PickedMedia> {
  const { uri, mimeType, size: fileSize, durationMs, width, height } = asset;
  const startedAt = Date.now();
  const elapsedMs = () => Date.now() - startedAt;
  let stage = 'compressVideo';
  leaveBreadcrumb('start', uri, { mimeType, durationMs, fileSize, width, height });

  try {
    const path = await compressOrKeep(asset);
    leaveBreadcrumb('compressed', path, { elapsedMs: elapsedMs() });

    // Set before the step begins, or its failure would be blamed on the compression.
    stage = 'createVideoThumbnail';
    const thumbnail = await compression.videoThumbnail(uri);
    leaveBreadcrumb('thumbnailed', thumbnail.uri, { elapsedMs: elapsedMs() });

    // An unchanged path means that nothing was re-encoded, so the source's own video type still
    // holds: a kept `video/quicktime` stays that. A new path, or a source without a video type,
    // counts as MP4. The ending of the file name follows from this choice.
    const type = path === uri && mimeType?.startsWith('video/') ? mimeType : MP4;
    return {
      type,
      path,
      thumbnailUrl: thumbnail.uri,
      mediaType: 'video',
      fileName: `video-${Date.now()}.${videoExtensionOf(type)}`,
    };
  } catch (error) {
    const rawMessage = readFailure(error).message || 'unknown error';
    crashReporter.captureException(error, {
      tags: { component: 'MediaUtil', stage, mimeType: mimeType ?? 'unknown' },
      extra: { uri: uri.slice(0, 120), durationMs, fileSize, elapsedMs: elapsedMs(), rawMessage },
    });
    throw new MediaError(`Video upload failed at ${stage}: ${rawMessage}`, stage, error);
  }
}

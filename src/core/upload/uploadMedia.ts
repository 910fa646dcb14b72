/*
 * Turns picked items into the file entries of a post or story, uploading them strictly one after
 * another. `uploadMultipleImages` calls `uploadMediaForStory` for each item, which wraps
 * `uploadMedia` with the pictures that belong to it. One `UploadRun` is handed down through all of
 * them, so a cancel or a change of account stops the whole chain.
 */
import type { PickedMedia } from '@/core/media/PickedMedia';
import type { MediaFile } from '@/core/upload/MediaFile';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { uploadVideoDirect } from '@/core/upload/storageUpload';
import { readUploadedUrl, uploadMediaApi } from '@/core/upload/uploadMediaApi';
import { startUploadRun, type UploadRun } from '@/core/upload/uploadRun';
import { readNumber } from '@/lib/read';
import { type FormFile, transfer } from '@/platform/transfer';

/**
 * Any other speed, 1 included, is left undefined.
 */
const SENT_SPEEDS = [0.3, 0.5, 2, 3];

/**
 * "image/jpeg" gives "image"; a type that is neither picture nor video, such as "application/pdf",
 * gives "media".
 */
const kindOf = (type: string) => ['image', 'video'].find((kind) => kind === type.split('/')[0]) ?? 'media';

async function uploadThroughApi(media: FormFile, run: UploadRun): Promise<string> {
  const form = await transfer.createForm({ media, mediaType: kindOf(media.type) });
  return readUploadedUrl(await uploadMediaApi(form, run));
}

function videoExtras({ filter, coverTimeMs, speed }: PickedMedia): Partial<MediaFile> {
  // A missing time stays missing and 0 stays 0. Otherwise 1200.6 becomes 1201, and -5 becomes 0.
  const cover = readNumber(coverTimeMs);
  return {
    filter,
    coverTimeMs: cover && Math.max(0, Math.round(cover)),
    speed: SENT_SPEEDS.find((sent) => sent === speed),
  };
}

/** Uploads the item alone, without its thumbnail or overlay. */
export async function uploadMedia(
  item: PickedMedia,
  aspectRatio?: number,
  run = startUploadRun(),
): Promise<MediaFile> {
  const filename = sanitizeUploadFilename(item.fileName || String(Date.now()));
  const isVideo = kindOf(item.type) === 'video';
  const throughApi = () => uploadThroughApi({ uri: item.path, type: item.type, name: filename }, run);

  // A video goes straight to storage first, and through the API if that fails for whatever reason.
  // After a cancel the fallback ends at `run.token`, before a request is sent.
  return {
    url: await (isVideo ? uploadVideoDirect(item, filename, undefined, run).catch(throughApi) : throughApi()),
    mimetype: item.type,
    filename,
    aspectedRatio: aspectRatio ? String(aspectRatio) : undefined,
    music: item.music?.trackId ? item.music : undefined,
    ...(isVideo && videoExtras(item)),
  };
}

/** Uploads the item with its thumbnail and, for a video, its overlay. */
export async function uploadMediaForStory(
  item: PickedMedia,
  aspectRatio?: number,
  run = startUploadRun(),
): Promise<MediaFile> {
  const uploadPicture = async (uri: string | undefined, type: string, name: string) =>
    uri ? uploadThroughApi({ uri, type, name }, run) : undefined;

  const thumbnailUrl = await uploadPicture(item.thumbnailUrl, 'image/jpeg', `${Date.now()}.jpg`);
  const file = await uploadMedia(item, aspectRatio, run);
  const overlayPath = kindOf(item.type) === 'video' ? item.overlayPath : undefined;
  const overlayUrl = await uploadPicture(overlayPath, 'image/png', `overlay-${Date.now()}.png`);
  return { ...file, overlayUrl, thumbnailUrl };
}

/** Uploads the items one after the other. Each gets a second try, unless it was cancelled. */
export async function uploadMultipleImages(
  items: readonly PickedMedia[],
  aspectRatio?: number,
  run = startUploadRun(),
): Promise<MediaFile[]> {
  const uploaded: MediaFile[] = [];
  for (const item of items) {
    // Checks first, so that the second try of a cancelled item throws before it sends anything. A
    // second try repeats the whole item, its thumbnail included. If that fails too, the call
    // rejects and the items after it are not uploaded.
    const upload = () => {
      run.throwIfStopped();
      return uploadMediaForStory(item, aspectRatio, run);
    };
    uploaded.push(await upload().catch(upload));
  }
  return uploaded;
}

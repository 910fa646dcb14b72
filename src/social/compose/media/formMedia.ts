import { aiVideoJobOf } from '@/core/media/aiVideoName';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { videoExtensionOf } from '@/lib/mimeTypeOf';
import { randomUuid } from '@/platform/random';
import type { FormMedia } from '@/social/compose/form/PostFields';
import type { PostFile } from '@/social/post/PostFile';

/** A file of a post or a story, or a local one whose `url` is its address on the phone. */
export type HandedFile = Partial<PostFile> &
  Pick<PostFile, 'url' | 'mimetype'> &
  Pick<PickedMedia, 'aiVideoJobId'>;

const NOMINAL_HEIGHT = 1000;
const PORTRAIT_RATIO = 0.75;

const isWebAddress = (address: string) => /^https?:/.test(address);

export const withKey = (item: PickedMedia): FormMedia => ({ ...item, key: randomUuid() });

/** The upload takes whatever has a `url` to be on the server already, so a local file must lose it. */
export function fromHandedFile({ url, ...file }: HandedFile): FormMedia {
  const isVideo = file.mimetype.startsWith('video');
  const ratio = Number(file.aspectedRatio);
  const fileName = isVideo ? `video-${Date.now()}.${videoExtensionOf(file.mimetype)}` : url.split('/').at(-1);
  return {
    ...withKey({
      ...file,
      aiVideoJobId: file.aiVideoJobId ?? aiVideoJobOf(file.filename),
      ...(!file.width && ratio > 0 && { width: Math.round(ratio * NOMINAL_HEIGHT), height: NOMINAL_HEIGHT }),
      path: url,
      type: file.mimetype,
      mediaType: isVideo ? 'video' : 'image',
    }),
    // A stored file is the same one however often its post is loaded.
    ...(isWebAddress(url) ? { url, key: url } : { fileName }),
  };
}

/** A stored photo that was edited into a new local file has to be uploaded again, and is no longer the stored one. */
export function withChanges(item: FormMedia, changes: Partial<PickedMedia>): FormMedia {
  const isReplaced = item.url && changes.path && !isWebAddress(changes.path);
  const asNew = isReplaced && { url: undefined, thumbnailUrl: undefined, key: randomUuid() };
  return { ...item, ...asNew, ...changes };
}

export const needsCompression = ({ mediaType, url, compressed }: PickedMedia): boolean =>
  mediaType === 'video' && !url && !compressed;

/** Width over height, when the item tells. */
export function ratioOf(item: PickedMedia | undefined): number | undefined {
  const measured = (item?.width ?? 0) / (item?.height ?? 0);
  return [measured, Number(item?.aspectedRatio)].find((ratio) => Number.isFinite(ratio) && ratio > 0);
}

/** The boxes that the feed gives a post's media: the first item decides, and only videos may be very tall. */
export function feedRatio(media: readonly PickedMedia[]) {
  const video = ratioOf(media[0]) ?? PORTRAIT_RATIO;
  return { video, image: Math.max(PORTRAIT_RATIO, video) };
}

/** What was drawn and written over a film, unless the film has it already. */
export const overlayOf = ({ overlayPath, overlayUrl, branded }: PickedMedia) =>
  overlayPath ?? (branded ? undefined : overlayUrl);

import { compressImage } from '@/core/media/compressImage';
import { createThumbnailVideo } from '@/core/media/createThumbnailVideo';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { readRecord, readText } from '@/lib/read';
import { type PickedAsset, pickers } from '@/platform/pickers';

const CANCELLED = 'User has cancelled';
const EMPTY = 'Empty media';
const MAX_ITEMS = 10;

/** Whether a pick ended with nothing chosen, which is not worth a message. */
export const isEmptyPick = (error: unknown): boolean =>
  error instanceof Error && [CANCELLED, EMPTY].includes(error.message);

async function prepare(picking: Promise<PickedAsset[] | null>): Promise<PickedMedia[]> {
  const assets = await picking.catch((cause: unknown) => {
    const code = readText(readRecord(cause).code);
    throw code ? new Error(code, { cause }) : cause;
  });
  if (!assets) throw new Error(CANCELLED);
  if (assets.length === 0) throw new Error(EMPTY);
  return Promise.all(
    assets.map((asset) => (asset.kind === 'video' ? createThumbnailVideo(asset) : compressImage(asset))),
  );
}

/** Takes one photo with the camera. */
export const launchMedia = () =>
  prepare(pickers.capture({ kind: 'photo' }).then((photo) => photo && [photo]));

/** Picks photos and videos from the library, and answers them compressed, in the picked order. */
export const launchMediaLibrary = (multiple = false) =>
  prepare(pickers.pickFromLibrary({ kind: 'mixed', limit: multiple ? MAX_ITEMS : 1 }));

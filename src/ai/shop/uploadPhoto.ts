import { uploadMediaForStory } from '@/core/upload/uploadMedia';
import { compression } from '@/platform/compression';
import { type PickedAsset, pickers } from '@/platform/pickers';

const SMALLER = { maxWidth: 1600, maxHeight: 1600, quality: 0.88 };

/** Uploads a picked photo, made smaller, and answers its address. */
export async function uploadPhoto({ uri, name }: PickedAsset): Promise<string> {
  const { uri: path } = await compression.compressImage(uri, SMALLER);
  const fileName = name || `zibboai-${Date.now()}.jpg`;
  const { url } = await uploadMediaForStory({ path, type: 'image/jpeg', fileName, mediaType: 'image' });
  return url;
}

/** A picker that fails counts as one that was closed. */
export const pickPhotos = async (limit: number): Promise<PickedAsset[]> =>
  (await pickers.pickFromLibrary({ kind: 'photo', limit }).catch(() => null)) ?? [];

/** Null when the seller picked nothing. */
export async function pickAndUpload(): Promise<string | null> {
  const photo = (await pickPhotos(1))[0];
  return photo ? uploadPhoto(photo) : null;
}

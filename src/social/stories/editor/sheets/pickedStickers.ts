/*
 * Turns picked photos and places into the values that sticker layers store.
 */
import { compression, type Size } from '@/platform/compression';
import { pickers } from '@/platform/pickers';
import type { WorkEdits } from '@/social/stories/editor/useStoryWork';
import { pickedPhotoPlacement } from '@/social/stories/layers/layerRules';
import type { Venue } from '@/social/stories/layers/StoryLayer';

const MAX_PHOTOS = 4;
const MAX_SIDE_PX = 1280;

/**
 * 1200 by 800 gives 1.5. A missing or zero side gives a square, which also avoids a division by
 * zero.
 */
export const aspectOf = ({ width, height }: Partial<Size>) => (width && height ? width / height : 1);

export function toVenue({
  id,
  name,
  city,
  address,
  category,
  lat,
  lng,
}: Partial<Venue> & { name: string }): Venue {
  // `||` turns empty strings into null as well as undefined, while the coordinates pass through
  // untouched, so a latitude of 0 survives.
  return { id, name, city: city || null, address: address || null, category: category || null, lat, lng };
}

/** Each photo is added as soon as it is ready. */
export async function pickPhotos(add: WorkEdits['addLayer']): Promise<void> {
  const photos = await pickers.pickFromLibrary({ kind: 'photo', limit: MAX_PHOTOS, quality: 0.9 });
  // A null result counts as no photos. Awaiting inside the loop keeps the layers in the order
  // picked.
  for (const [index, photo] of (photos ?? []).entries()) {
    const { uri } = await compression.compressImage(photo.uri, {
      maxWidth: MAX_SIDE_PX,
      maxHeight: MAX_SIDE_PX,
    });
    add({ kind: 'photo', uri, aspect: aspectOf(photo), frame: 'white' }, pickedPhotoPlacement(index));
  }
}

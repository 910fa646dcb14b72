import { ensurePermission } from '@/platform/ensurePermission';
import { type GalleryItem, gallery } from '@/platform/gallery';
import { isAllowed } from '@/platform/isAllowed';

export const LISTED_ITEMS = 120;

export async function listRecent(): Promise<GalleryItem[]> {
  // Who allowed some photos only would be asked each time.
  if (!isAllowed(await ensurePermission('photos'))) throw new Error('No access to the photos');
  return (await gallery.list({ first: LISTED_ITEMS })).items;
}

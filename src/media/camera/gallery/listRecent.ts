import { type GalleryItem, gallery } from '@/platform/gallery';
import { isAllowed } from '@/platform/isAllowed';
import { permissions } from '@/platform/permissions';

export const LISTED_ITEMS = 120;

export async function listRecent(): Promise<GalleryItem[]> {
  if (!isAllowed(await permissions.request('photos'))) throw new Error('No access to the photos');
  return (await gallery.list({ first: LISTED_ITEMS })).items;
}

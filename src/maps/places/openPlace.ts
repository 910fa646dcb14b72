import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

/** Opens a place's page. @provisional */
export function openPlace(venue: NonNullable<Post['venue']>) {
  push(screens.placeDetail, { placeId: venue.id ?? null, venue });
}

import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import type { Venue } from './Place';

/** Opens a place's page. */
export function openPlace(venue: Venue) {
  push(screens.placeDetail, { placeId: venue.id ?? null, venue });
}

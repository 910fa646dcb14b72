import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { openDirections } from './openMaps';
import type { Place, Venue } from './Place';

/** Opens a place's page. */
export function openPlace(venue: Venue) {
  push(screens.placeDetail, { placeId: venue.id ?? null, venue });
}

/** Opens the map of nearby posts on a place. */
export function openCorvMap(venue: Venue) {
  const { lat, lng, name } = venue;
  push(screens.fennikMap, { lat, lng, ...(name && { place: name }), venue });
}

/** @public Directions to a place, in the phone's own navigation app. */
export const askDirections = (venue: Pick<Place, 'lat' | 'lng' | 'name'>) => openDirections(venue);

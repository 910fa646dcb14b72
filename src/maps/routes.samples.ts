/*
 * Gives example parameters for opening each map screen, with `way` naming a second route into it,
 * such as from a post.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  PlaceDetail: [
    { params: { placeId: 'castle-gardens' } },
    { way: 'from a post', params: { placeId: null, venue: { name: 'Lago di Braies' } } },
  ],
  FennikMap: [
    {},
    { way: 'from a post', params: { lat: 45.47, lng: 9.19, place: 'Brera, Milan', postId: '101' } },
  ],
  LocationPicker: {},
};

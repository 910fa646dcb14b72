/*
 * Sample parameters for opening both editor screens on one seeded photo, once with the filters
 * alone.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const PHOTO = '/files/seed/photos/balloon-valley.jpg';

export const samples: RouteSamples = {
  MediaFilterEditor: [
    { params: { media: { path: PHOTO, mediaType: 'photo' } } },
    { way: 'filters only', params: { media: { path: PHOTO, mediaType: 'photo' }, filtersOnly: true } },
  ],
  EditImagePage: { params: { uri: PHOTO } },
};

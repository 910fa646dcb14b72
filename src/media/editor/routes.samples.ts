import type { RouteSamples } from '@/navigation/RouteSamples';

const PHOTO = '/files/seed/photos/balloon-valley.jpg';

export const samples: RouteSamples = {
  MediaFilterEditor: { params: { media: { path: PHOTO, mediaType: 'photo' } } },
  EditImagePage: { params: { uri: PHOTO } },
};

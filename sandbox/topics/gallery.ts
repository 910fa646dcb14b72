/*
 * Answers the gallery control with the photos first and then the clips, looking each one up by
 * name.
 */
import type { GalleryItem } from '../controls/records.ts';
import { control } from '../kit/routes.ts';
import { clip, photo } from '../world/media.ts';

const PHOTOS = [
  'alpine-lake',
  'latte',
  'lavender-field',
  'canal-houses',
  'pizza',
  'snow-peaks',
  'window-cat',
  'coast-sunset',
  'houseplants',
  'berry-tart',
] as const;
const CLIPS = ['sailing', 'balloon-valley'] as const;

// The id follows the spread, so it wins over one that the media object may bring.
control.get('gallery', (): GalleryItem[] => [
  ...PHOTOS.map((name) => ({ ...photo(name), id: `photo-${name}`, kind: 'photo' as const })),
  ...CLIPS.map((name) => ({ ...clip(name), id: `clip-${name}`, kind: 'video' as const })),
]);

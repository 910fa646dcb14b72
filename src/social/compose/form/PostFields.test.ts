/*
 * Checks that music chosen for a whole post ends up on the right photos, and that `tracksOf` names
 * the same tracks that `mediaWithMusic` hands out.
 */
import type { PostMusic } from '@/core/media/PostMusic';

import { EMPTY_POST, type FormMedia, mediaWithMusic, tracksOf, withMusic } from './PostFields';

const [own, chosen] = [{ trackId: 1 }, { trackId: 2 }];
const photo = (music?: PostMusic, url?: string): FormMedia => ({
  key: '1',
  type: 'image/jpeg',
  path: '',
  mediaType: 'image',
  music,
  url,
});

// In the last row 'a.jpg' has a `url` and keeps track 1, while the new photo loses its own and
// gets 2.
it.each([
  ['takes the place of what each photo has', [photo(own)], [2]],
  ['leaves a photo its own where another has none', [photo(own), photo()], [1, 2]],
  ['leaves what is out already', [photo(own, 'a.jpg'), photo(own)], [1, 2]],
])('chosen music %s, and is named as it will play', (_, media, played) => {
  const fields = { ...EMPTY_POST, media };
  const after = { ...fields, ...withMusic(fields, chosen) };
  expect(mediaWithMusic(after).map(({ music }) => music?.trackId)).toEqual(played);
  // Compared as sets, since `tracksOf` names a track once however many photos share it.
  expect(new Set(tracksOf(after).map(({ trackId }) => trackId))).toEqual(new Set(played));
});

it('names no music that each photo has been given another in place of', () =>
  expect(tracksOf({ ...EMPTY_POST, music: chosen, media: [photo(own)] })).toEqual([own]));

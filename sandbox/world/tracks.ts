import type { MusicTrack } from '@/media/music/MusicTrack';

import { found } from '../kit/refuse.ts';
import { cycle, scatter } from '../kit/seeding.ts';
import { createState } from '../kit/state.ts';
import { type ClipName, CLIPS, namesOf, TRACKS } from '../media/catalogue.ts';
import { track } from './media.ts';

const MOODS = ['Paper', 'Velvet', 'Midnight', 'Copper', 'Slow', 'Electric', 'Wild', 'Quiet', 'Amber'];
const THINGS = [
  'Lanterns',
  'Tide',
  'Avenue',
  'Orchard',
  'Signals',
  'Postcards',
  'Skyline',
  'Weekend',
  'Ferry',
];
const GENRES = [
  'Happy',
  'Calm',
  'Funk',
  'Energetic',
  'Lounge',
  'Inspiring',
  'Electronic',
  'Chill',
  'Epic',
  'Fun',
  'Mystery',
];
const PREMIUM_EVERY = 12;

/** 87 tracks over the six recordings. Ids count from 1; the second, "Night Drive", is the first premium one. */
export const tracks = createState((): MusicTrack[] => {
  const recordings = namesOf(TRACKS).map(track);
  const titles = MOODS.flatMap((_, round) =>
    THINGS.map((thing, at) => `${cycle(MOODS, round + at)} ${thing}`),
  );
  const invented = titles.map((title, at) => ({ ...cycle(recordings, at), title, genre: cycle(GENRES, at) }));

  return [...recordings, ...invented].map(({ title, artist, genre, url, durationMs }, index) => {
    const isPremium = index % PREMIUM_EVERY === 1;
    return {
      id: index + 1,
      title,
      artist,
      genre,
      url,
      previewUrl: `${url}?preview`,
      durationSec: durationMs / 1000,
      isPremium,
      locked: isPremium,
      priceRavud: isPremium ? 2.5 : 0,
      usageCount: scatter(title, 0, 4000),
      licenseUrl: 'https://licenses.example/by/4.0',
      attribution: `"${title}" by ${artist}`,
    };
  });
});

/** A track as a file of a post or a story carries it. */
export function musicOf(trackId: number) {
  const { title, artist, attribution } = found(tracks()[trackId - 1]);
  return { trackId, startSec: 0, title, artist, attribution };
}

/** The track that a seeded clip was made with. */
export const musicOfClip = (name: ClipName) => musicOf(namesOf(TRACKS).indexOf(CLIPS[name]) + 1);

/*
 * Offers a small film catalogue and limits how many films a member can play at once. The titles
 * are rebuilt from FILMS on each request, and the catalogue, the title page and playback share
 * them. Playing a title opens a session in the member's own set, and stopping it takes the session
 * out again. No other step here ends a session, so a player that never reports its stop keeps its
 * place.
 */
import type { MovaroTitle } from '@/media/catalogue/MovaroTitle';

import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import type { PhotoName } from '../../media/catalogue.ts';
import { hlsStream, photo } from '../../world/media.ts';

const MAX_SCREENS = 2;

const FILMS: [title: string, picture: PhotoName, genre: string, director: string, synopsis: string][] = [
  [
    'The Long Tack',
    'sailing',
    'Adventure',
    'Inês Varela',
    'Two estranged sisters sail their late father’s boat home, against the wind all the way.',
  ],
  [
    'Keeper of the Light',
    'lighthouse',
    'Drama',
    'Tomas Eklund',
    'On his last night of service, a lighthouse keeper gets a visitor.',
  ],
  [
    'Last Train North',
    'city-night',
    'Thriller',
    'Mei Arakawa',
    'A night conductor counts one passenger too many.',
  ],
  [
    'A Summer in Violet',
    'lavender-field',
    'Romance',
    'Camille Roux',
    'A perfumer who has lost her sense of smell inherits a farm.',
  ],
  [
    'Green Fire',
    'aurora',
    'Documentary',
    'Sanna Aalto',
    'One winter with the people who chase the northern lights.',
  ],
  ['Sea of Sand', 'desert-dunes', 'Documentary', 'Yusuf Amrani', 'Forty days with the last salt caravan.'],
  [
    'Above the Treeline',
    'snow-peaks',
    'Documentary',
    'Lena Brandt',
    'A mountain hut, its warden, and a year of weather.',
  ],
  [
    'Twelve Seats',
    'ramen',
    'Documentary',
    'Haru Mori',
    'The smallest noodle bar in town is looking for an heir.',
  ],
];

/**
 * The id, year and length come from the position in FILMS, so moving a film changes all three. The
 * first runs 84 minutes, or 5040 seconds, and the eighth 84 + 7 * 5 = 119 minutes, or 7140
 * seconds.
 */
const allTitles = (): MovaroTitle[] =>
  FILMS.map(([title, picture, genre, director, synopsis], index) => ({
    id: String(index + 1),
    title,
    genre,
    director,
    synopsis,
    year: 2026 - (index % 4),
    durationSec: (84 + index * 5) * 60,
    poster: photo(picture).url,
  }));

const getTitle = (id: string) => found(allTitles().find((title) => title.id === id));

const playbacks = createMemberState(() => new Set<string>());
const nextPlaybackId = createIds(1);

api.open.get('movaro/catalog', () => {
  const titles = allTitles();
  // The rows overlap: the first two split the titles by genre, and the last holds all of them in
  // alphabetical order.
  const rows = [
    { id: 'new', title: 'New this month', titles: titles.filter(({ genre }) => genre !== 'Documentary') },
    {
      id: 'documentaries',
      title: 'Documentaries',
      titles: titles.filter(({ genre }) => genre === 'Documentary'),
    },
    {
      id: 'popular',
      title: 'Popular now',
      titles: titles.toSorted((a, b) => a.title.localeCompare(b.title)),
    },
  ];
  return { data: { brand: 'Movaro Prime', rows } };
});

api.open.get('movaro/titles/:id', ({ params }) => ({ data: getTitle(params.id) }));

api.post('movaro/titles/:id/play', ({ me, params }) => {
  // The title is looked up first, so an unknown one is refused before the limit is checked. A
  // number is used up even when the limit then refuses the play, so session numbers may have gaps.
  const sessionId = `${getTitle(params.id).id}-${nextPlaybackId()}`;
  // Checked before adding: with two sessions open, a third play is refused and the set stays as it
  // is.
  if (playbacks(me.id).size >= MAX_SCREENS) refuse(409, 'MOVARO_TOO_MANY_STREAMS');
  playbacks(me.id).add(sessionId);
  return { data: { url: hlsStream().url, sessionId } };
});

// Looks only in the member's own set. An unknown session, one already stopped or one of another
// member gives false and no error.
api.post('movaro/play/stop', ({ me, body }) => ({
  data: { stopped: playbacks(me.id).delete(body.text('sessionId')) },
}));

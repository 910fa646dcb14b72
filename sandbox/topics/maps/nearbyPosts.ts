/*
 * Seeds posts at places in Milan and answers which posts lie near a point. The seeds take the town
 * list first and the gardens after it, and one running index sets a post's id, author, age and
 * offset. The route goes through the posts that the viewer may see and drops those that are too
 * old, too far away or without coordinates.
 */
import { range } from 'es-toolkit';

import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { ago } from '../../kit/time.ts';
import type { PhotoName } from '../../media/catalogue.ts';
import { findPlace, metresBetween } from '../../world/maps/places.ts';
import { photo } from '../../world/media.ts';
import { getMember, idOf } from '../../world/members.ts';
import { seedPosts, visiblePosts } from '../../world/posts.ts';
import { postSummary } from './places.ts';

/**
 * The 12 posts about town and the 19 in the gardens take the ids 601 to 631, which other seeds
 * have to leave free.
 */
const FIRST_ID = 601;
const DAY_MS = 86_400_000;

// None of them has blocked anybody, so that every member sees all these posts.
const AUTHORS = ['marco', 'omar', 'chloe'] as const;

const ABOUT_TOWN: [placeId: string, content: string, picture?: PhotoName][] = [
  ['forno-solferino', 'Still warm. It did not make it home.', 'berry-tart'],
  ['trattoria-brera', 'Order the risotto and thank me later'],
  ['pizza-isola', 'Two minutes in the oven, gone in one', 'pizza'],
  ['bar-ponte', 'First warm evening by the water', 'canal-houses'],
  ['gelato-luna', 'Pistachio is the only honest test'],
  ['museo-forma', 'Stood in front of the paper chairs for an hour'],
  ['cinema-aurora', 'Late show, empty tram home', 'city-night'],
  ['libreria-carta', 'Went in for one book', 'bookshelf'],
  ['hotel-aria', 'Woke up before the city did', 'city-dawn'],
  ['market', 'Came for lemons, left with a fern', 'houseplants'],
  ['stazione-nord', 'Meet me under the clock'],
  ['officina-bici', 'She rides again'],
];

// So many that the page of this place has three pages of them.
const IN_THE_GARDENS = range(19).map((index): (typeof ABOUT_TOWN)[number] => [
  'castle-gardens',
  cycle(
    [
      'Slow morning on the big lawn',
      'This corner never gets old',
      'Worth getting up for',
      'Caught the last of the light',
      'Lunch break, the long version',
    ],
    index,
  ),
  cycle(['misty-forest', 'lavender-field', 'campfire'], index),
]);

seedPosts(() =>
  [...ABOUT_TOWN, ...IN_THE_GARDENS].map(([placeId, content, picture], index) => {
    // A place id in the lists that `findPlace` does not know ends in `found`, so a typing error
    // shows up at seeding.
    const venue = found(findPlace(placeId));
    // The offset is at most 0.0015 degrees, about 170 metres of latitude, and keeps the posts of
    // one place from lying on a single spot. The axis is part of the key so that the two offsets
    // can differ.
    const spread = (axis: string) => scatter(`${axis}${index}`, -15, 15) / 10_000;
    // The index also sets the age: the first post is 170 hours old, the last 170 + 30 * 16 = 650,
    // about 27 days. A search over 7 days, or 168 hours, finds none of them.
    return {
      id: FIRST_ID + index,
      createByUserId: idOf(cycle(AUTHORS, index)),
      content,
      files: picture ? [photo(picture)] : [],
      createdAt: ago({ hours: 170 + index * 16 }),
      venue: venue as object,
      place: { address: 'Milan, Italy', lat: venue.lat + spread('lat'), lng: venue.lng + spread('lng') },
    };
  }),
);

api.get('post/nearby', ({ me, query }) => {
  const point = { lat: query.number('lat'), lng: query.number('lon') };
  const since = Date.now() - query.number('days') * DAY_MS;
  const items = visiblePosts(me.id).flatMap((post) => {
    // The post's own place goes before its venue, so seeded posts are measured and drawn at their
    // scattered points. A post with neither has no coordinates and is left out below.
    const { lat, lng } = post.place ?? post.venue ?? {};
    if (lat === undefined || lng === undefined || Date.parse(post.createdAt) < since) return [];
    if (metresBetween(point, { lat, lng }) > query.number('radiusKm') * 1000) return [];
    const { username, avatarUrl } = getMember(post.createByUserId);
    return [{ ...postSummary(post), lat, lng, author: { username, avatarUrl }, createdAt: post.createdAt }];
  });
  return { data: { items } };
});

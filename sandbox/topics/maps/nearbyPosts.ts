import { range } from 'es-toolkit';

import { api } from '../../kit/routes.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { ago } from '../../kit/time.ts';
import { findPlace, metresBetween } from '../../world/maps/places.ts';
import { photo } from '../../world/media.ts';
import { getMember, idOf } from '../../world/members.ts';
import { seedPosts, visiblePosts } from '../../world/posts.ts';
import { postSummary } from './places.ts';

const FIRST_ID = 601;
const DAY_MS = 86_400_000;

const AUTHORS = ['marco', 'hana', 'omar', 'chloe'] as const;
const PICTURES = ['balloon-valley', 'bookshelf', 'campfire'] as const;
const WORDS = [
  'Slow morning by the canal',
  'This corner never gets old',
  'Worth the detour',
  'Caught the last of the light',
  'Lunch break, the long version',
  'Found it by getting lost',
];

// All were made in the Castle Gardens, which fills three pages of that place.
seedPosts(() =>
  range(30).map((index) => {
    const spread = (axis: string) => scatter(`${axis}${index}`, -40, 40) / 1000;
    return {
      id: FIRST_ID + index,
      createByUserId: idOf(cycle(AUTHORS, index)),
      content: cycle(WORDS, index),
      files: index % 3 === 2 ? [] : [photo(cycle(PICTURES, index))],
      createdAt: ago({ hours: 170 + index * 17 }),
      venue: findPlace('castle-gardens') as object,
      place: { address: 'Milan, Italy', lat: 45.4642 + spread('lat'), lng: 9.19 + spread('lng') },
    };
  }),
);

api.get('post/nearby', ({ me, query }) => {
  const point = { lat: query.number('lat'), lng: query.number('lon') };
  const since = Date.now() - query.number('days') * DAY_MS;
  const items = visiblePosts(me.id).flatMap((post) => {
    const { lat, lng } = post.place ?? {};
    if (lat === undefined || lng === undefined || Date.parse(post.createdAt) < since) return [];
    if (metresBetween(point, { lat, lng }) > query.number('radiusKm') * 1000) return [];
    const { username, avatar } = getMember(post.createByUserId);
    return [
      { ...postSummary(post), lat, lng, author: { username, avatarUrl: avatar }, createdAt: post.createdAt },
    ];
  });
  return { data: { items } };
});

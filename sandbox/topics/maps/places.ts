/*
 * Answers the map's questions about places, stores and addresses, and shows the posts made at a
 * place. Search results come straight from the list of places; choosing one gives it an id, which
 * is what the map needs to show it and what posts refer to. Post lists go through `visiblePosts`,
 * so counts and pages depend on who is asking.
 */
import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import {
  cityNear,
  findPlace,
  metresBetween,
  nearestFirst,
  type Place,
  places,
} from '../../world/maps/places.ts';
import { openStores } from '../../world/market/stores.ts';
import { type StoredPost, visiblePosts } from '../../world/posts.ts';

const MOST_FOUND = 20;
const POSTS_A_PAGE = 9;

/**
 * The query calls the longitude `lon`, while the rest of the code calls it `lng`.
 */
const pointOf = (query: Fields) => ({ lat: query.number('lat'), lng: query.number('lon') });

const withDistance = (place: Place, point: { lat: number; lng: number }) => ({
  ...place,
  distanceM: Math.round(metresBetween(place, point)),
});

/**
 * Ids are compared as text because the place id comes from the address. A place without an id has
 * no posts.
 */
const postsAt = (viewerId: number, placeId: string | undefined) =>
  placeId ? visiblePosts(viewerId).filter(({ venue }) => String(venue?.id) === placeId) : [];

/** A post as maps and place pages show it. */
export function postSummary({ id, files, content }: StoredPost) {
  // The first file stands for the post: its thumbnail, else the file itself, else null for a post
  // of text alone.
  const [file] = files;
  return {
    id,
    thumb: file?.thumbnailUrl ?? file?.url ?? null,
    content,
    isVideo: Boolean(file?.mimetype?.startsWith('video')),
  };
}

api.get('geo/places/nearby', ({ query }) => {
  const point = pointOf(query);
  // Sorting comes before the cut, so the 20 that remain are the nearest and not the first 20 in
  // the list.
  const items = nearestFirst(
    places().filter(({ category }) => category),
    point,
  ).slice(0, MOST_FOUND);
  return { data: { items: items.map((place) => withDistance(place, point)) } };
});

api.get('geo/places/search', ({ query }) => {
  const term = query.optional.text('q');
  // For a place without a category the test also runs the other way round, with the name looked
  // for in what was typed. That is how "Via Roma 12, Milan" can find an entry called "Via Roma".
  const hits = places().filter(
    // A whole postal address finds its street.
    ({ name, address, city, category }) =>
      matches(term, name, address, city, `${name}, ${city}`) || (!category && matches(name, term)),
  );
  // Without a point the hits keep the order of the list and carry no distance.
  if (query.optional.number('lat') === undefined) return { data: { items: hits.slice(0, MOST_FOUND) } };
  const point = pointOf(query);
  const items = nearestFirst(hits, point).slice(0, MOST_FOUND);
  return { data: { items: items.map((place) => withDistance(place, point)) } };
});

api.post('geo/places/select', ({ body }) => {
  const place = found(places().find(({ providerId }) => providerId === body.text('providerId')));
  // The slashes have to go because the id becomes one part of an address: `a/12` turns into
  // `a-12`. An id that is already there stays, so choosing a place twice changes nothing.
  place.id ??= place.providerId.replaceAll('/', '-');
  return { data: place };
});

api.get('geo/places/map', ({ me, query }) => {
  const [point, radiusKm] = [pointOf(query), query.number('radiusKm')];
  const items = places()
    .filter((place) => place.id && metresBetween(place, point) <= radiusKm * 1000)
    .map((place) => ({ ...place, postsCount: postsAt(me.id, place.id).length }));
  return { data: { items } };
});

api.get('geo/places/:id', ({ params }) => ({ data: found(findPlace(params.id)) }));

api.get('geo/places/:id/posts', ({ me, params, query }) => {
  // Pages count from 1. With 19 posts, page 3 holds the last one, and `hasMore` is false because
  // 27 is not below 19.
  const [all, page] = [postsAt(me.id, params.id), query.optional.number('page') ?? 1];
  const items = all.slice((page - 1) * POSTS_A_PAGE, page * POSTS_A_PAGE);
  return { data: { items: items.map(postSummary), hasMore: page * POSTS_A_PAGE < all.length } };
});

api.get('geo/stores/search', ({ query }) => {
  const hits = openStores().filter(({ name }) => matches(query.optional.text('q'), name));
  return { data: { items: hits.map(({ id, name, avatar }) => ({ id, name, image: avatar })) } };
});

api.get('geo/place', ({ query }) => {
  const { city, country, countryCode } = cityNear(pointOf(query));
  return { data: { address: `${city}, ${country}`, city, country, countryCode } };
});

/*
 * Writes, edits, schedules and withdraws posts, and tells people of them when they are published.
 * `writtenFields` turns a body into post fields for both creating and editing. `tellOncePublished`
 * then either notifies at once or sets a timer for the scheduled time. Timers are not cancelled;
 * each checks on waking whether its post and time still hold. The routes therefore set a new timer
 * only when the time has changed.
 */
import { difference, union, uniq } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { later } from '../../kit/state.ts';
import { fromNow } from '../../kit/time.ts';
import { cityNear, findPlace } from '../../world/maps/places.ts';
import { getListing, priceOf } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { photo } from '../../world/media.ts';
import { idOf, type Member } from '../../world/members.ts';
import { mentionedIn } from '../../world/mentions.ts';
import { notify } from '../../world/notifications.ts';
import {
  addPost,
  canSeePost,
  findPost,
  getOwnPost,
  isScheduled,
  postFor,
  posts,
  removePost,
  seedPosts,
  type StoredPost,
  visiblePosts,
} from '../../world/posts.ts';
import { follows } from '../../world/relations.ts';
import { songPreview } from '../media/music.ts';

seedPosts(() => [
  {
    id: 451,
    createByUserId: idOf('ava'),
    content: 'Up before the sun for this one. Worth every minute #travel',
    files: [photo('balloon-valley')],
    scheduledTime: fromNow({ days: 2 }),
  },
]);

function futureTime(time: string): string {
  // A text that is no date parses to NaN, which is not greater than anything, so it is refused
  // like a past time.
  return Date.parse(time) > Date.now() ? time : refuse(422, 'SCHEDULE_IN_PAST');
}

/**
 * An empty `placeId` gives undefined, while one that matches no place is refused.
 */
const venueOf = (placeId: unknown): object | undefined => (placeId ? found(findPlace(placeId)) : undefined);

/** What a post shows of where it was made. */
function placeOf(location: Fields): StoredPost['place'] {
  const [lat, lng] = [location.optional.number('lat'), location.optional.number('lnt')];
  // Without both coordinates there is no place to show, even if an address was sent.
  if (lat === undefined || lng === undefined) return undefined;
  return { address: location.optional.text('address') ?? cityNear({ lat, lng }).city, lat, lng };
}

function taggedStore(storeId: number) {
  const { id, name, avatar } = getStore(storeId);
  return { id, name, image: avatar };
}

function taggedProduct(productId: number) {
  const listing = getListing(productId);
  // The listing's own image wins over the first of its gallery. Either may be a plain string or an
  // object with a `url`, and both end up as a string.
  const picture = listing.image ?? listing.gallery?.[0];
  return {
    id: listing.id,
    name: listing.name,
    image: typeof picture === 'string' ? picture : picture?.url,
    price: priceOf(listing),
    currency: listing.currency,
  };
}

/** What the body says of a post. A field that it leaves out is left out here, so an edit keeps it. */
function writtenFields(body: Fields): Partial<StoredPost> {
  const { optional, raw } = body;
  const scheduledTime = optional.text('scheduledTime');
  const [countries, storeIds, productIds] = [
    optional.texts('countries'),
    optional.numbers('storeIds'),
    optional.numbers('productIds'),
  ];
  // Spreading undefined adds no key, which is what lets `Object.assign` keep the stored value on
  // an edit. An empty array does count as sent, so `countries: []` clears the list. `location` and
  // `placeId` are tested by presence in the raw body, so a `placeId` of null removes the venue.
  return {
    content: body.text('content'),
    files: body.list('files') as StoredPost['files'],
    link: body.text('link'),
    linkPreview: songPreview(body.text('link')),
    postType: body.oneOf('postType', ['public', 'friend', 'private']),
    tagUserIds: body.numbers('tagUserIds'),
    ...(scheduledTime && { scheduledTime: futureTime(scheduledTime) }),
    ...(countries && { countries }),
    ...(storeIds && { taggedStores: storeIds.map(taggedStore) }),
    ...(productIds && {
      taggedProducts: productIds.map(taggedProduct),
      linkedProduct: productIds.map(taggedProduct)[0],
    }),
    ...('location' in raw && {
      location: body.record('location').raw,
      place: placeOf(body.record('location')),
    }),
    ...('placeId' in raw && { venue: venueOf(raw.placeId) }),
  };
}

function scheduledPost(memberId: number, id: string): StoredPost {
  const post = getOwnPost(memberId, id);
  return isScheduled(post) ? post : refuse(409, 'POST_NOT_SCHEDULED');
}

/** Those whom the post names hear of that, and the other followers that it is there. */
function tellOfPost(me: Member, post: StoredPost) {
  // With 3 tagged, 3 and 5 mentioned, and 5 and 8 following, 3 and 5 each get one POST_TAG and 8
  // gets POST_CREATED. `readers` then drops whoever cannot see the post.
  const named = union(post.tagUserIds, mentionedIn(post.content));
  const readers = (ids: number[]) => ids.filter((id) => canSeePost(id, post));
  for (const id of readers(named)) notify(id, me, 'POST_TAG', { postId: post.id });
  for (const id of readers(difference(follows.to(me.id), named)))
    notify(id, me, 'POST_CREATED', { postId: post.id });
  // Store owners are told apart from the lists above, so an owner who also follows the author gets
  // both notices.
  for (const { id, name: storeName } of post.taggedStores ?? [])
    for (const ownerId of readers([getStore(id).userId]))
      notify(ownerId, me, 'STORE_TAG', { postId: post.id, storeName });
}

/** Longer than this no timer runs. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

/** Tells of the post as soon as it is published, unless its author changes that time or withdraws it. */
function tellOncePublished(me: Member, post: StoredPost) {
  if (!isScheduled(post)) return tellOfPost(me, post);
  const { scheduledTime = '' } = post;
  // The cap is about 24.8 days. A post 60 days ahead wakes twice while still scheduled and waits
  // again, then sleeps the last 10.3 days or so.
  later(Math.min(Date.parse(scheduledTime) - Date.now(), LONGEST_WAIT_MS), () => {
    // A removed post is no longer found, and a moved one carries another time. In both cases this
    // timer ends quietly, and a moved post relies on the timer set when it was moved.
    if (findPost(post.id) === post && post.scheduledTime === scheduledTime) tellOncePublished(me, post);
  });
}

api.post('post', ({ me, body }) => {
  const post = addPost({
    ...writtenFields(body),
    createByUserId: me.id,
    aiGenerated: body.optional.text('aiVideoJobId') !== undefined,
  });
  tellOncePublished(me, post);
  return { data: postFor(me.id, post) };
});

api.put('post/:id', ({ me, params, body }) => {
  const post = getOwnPost(me.id, params.id);
  // Kept aside because `Object.assign` overwrites it in place. Comparing afterwards avoids a
  // second timer, and so double notices, when the time stays the same.
  const { scheduledTime } = post;
  Object.assign(post, writtenFields(body));
  if (post.scheduledTime !== scheduledTime) tellOncePublished(me, post);
  return { data: postFor(me.id, post) };
});

api.get('post/scheduled-posts', ({ me }) => {
  const waiting = posts().filter((post) => post.createByUserId === me.id && isScheduled(post));
  return { data: { list: waiting.map((post) => postFor(me.id, post)) } };
});

api.put('post/:id/schedule', ({ me, params, body }) => {
  const post = scheduledPost(me.id, params.id);
  const scheduledTime = futureTime(body.text('scheduledTime'));
  // Sending the same time again changes nothing, as the timer already set for it still holds.
  if (scheduledTime !== post.scheduledTime) tellOncePublished(me, Object.assign(post, { scheduledTime }));
  return { data: postFor(me.id, post) };
});

api.delete('post/:id/schedule', ({ me, params }) => {
  // Removing the post is enough to stop its notices, since the waiting timer no longer finds it.
  removePost(scheduledPost(me.id, params.id).id);
  return { data: { cancelled: true } };
});

api.get('marketplace/search-global-items', ({ me, query }) => {
  // The hashtags come from posts this member can see, once per spelling: #Travel and #travel are
  // two. Ids are positions in that list, so they can shift as posts come and go.
  const used = uniq(visiblePosts(me.id).flatMap(({ content }) => content.match(/#\w+/g) ?? []));
  const items = used.map((name, place) => ({ item: { id: place + 1, name } }));
  return { data: { items: items.filter(({ item }) => matches(query.text('search'), item.name)) } };
});

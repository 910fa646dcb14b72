/*
 * Puts posts behind a fan lock and decides for each viewer whether the files are shown. The lock
 * is stored on the post as locked, and the decorator replaces that flag with the viewer's own
 * result. Locking, unlocking and the seeded examples all rest on this one stored field.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import { creatorOf, fanPayments, FANS_SETTINGS } from '../../world/creators.ts';
import { findSubscription, isRunning } from '../../world/fanSubscriptions.ts';
import { clip, photo } from '../../world/media.ts';
import { idOf } from '../../world/members.ts';
import { payCreator } from '../../world/payCreator.ts';
import { decoratePosts, findPost, seedPosts, type StoredPost } from '../../world/posts.ts';

seedPosts(() => [
  {
    id: 471,
    createByUserId: idOf('kenji'),
    createdAt: ago({ days: 8 }),
    content: 'The full desert set, straight from the camera.',
    files: [photo('desert-dunes'), photo('desert-night'), photo('campfire')],
    fanLock: { locked: true, access: 'ppv', priceEur: 3.99 },
  },
  {
    id: 472,
    createByUserId: idOf('maya'),
    createdAt: ago({ days: 9 }),
    content: 'The part of the crossing that did not make the cut.',
    files: [clip('sailing')],
    fanLock: { locked: true, access: 'subscribers' },
  },
]);

/**
 * The author, a fan with a running subscription and a buyer of this very post get in. The kind of
 * lock is not asked, so a subscription opens pay-per-view posts too.
 */
const hasAccess = (viewerId: number, { id, createByUserId }: StoredPost) =>
  viewerId === createByUserId ||
  isRunning(findSubscription(viewerId, createByUserId)) ||
  fanPayments().some(({ fanId, postId }) => fanId === viewerId && postId === id);

decoratePosts(({ id, fanLock, files }, viewerId) => {
  const post = fanLock && findPost(id);
  if (!post) return undefined;
  const locked = !hasAccess(viewerId, post);
  const videoCount = files.filter(({ mimetype }) => mimetype.startsWith('video')).length;
  // Some say only that there are any.
  const videos = id % 2 === 0 ? videoCount > 0 : videoCount;
  // The counts come from the full list even when the files are held back. Post 471 tells a
  // stranger media 3 with an empty files array.
  return {
    files: locked ? [] : files,
    fanLock: { ...fanLock, locked, media: files.length, videos, creatorId: post.createByUserId },
  };
});

api.post('fans/posts/:id/lock', ({ me, params, body }) => {
  const post = found(findPost(params.id), 'POST_NOT_FOUND');
  const access = body.optional.oneOf('access', ['subscribers', 'ppv']);
  // A price sent along with subscriber access is ignored.
  const priceEur = access === 'ppv' ? Number(body.raw.priceEur) : undefined;
  // Someone else's post gets the same answer as one that does not exist.
  if (post.createByUserId !== me.id) refuse(404, 'POST_NOT_FOUND');
  if (creatorOf(me.id).status !== 'active') refuse(403, 'FANS_NOT_CREATOR');
  // Written as a negated range so that NaN, which a missing price becomes, is refused as well.
  if (priceEur !== undefined && !(priceEur >= FANS_SETTINGS.ppvMin && priceEur <= FANS_SETTINGS.ppvMax))
    refuse(400, 'FANS_PRICE_RANGE');
  // A request without access stores undefined, which lifts the lock.
  post.fanLock = access && { locked: true, access, priceEur };
  return { data: { ok: true } };
});

api.post('fans/posts/:id/unlock', ({ me, params, body }) => {
  const post = found(findPost(params.id), 'POST_NOT_FOUND');
  // Posts without a lock and posts for subscribers only have no price, so they cannot be bought
  // singly.
  const grossEur = post.fanLock?.priceEur ?? refuse(400, 'FANS_NOT_PAID_POST');
  // Whoever already has access is not charged.
  if (hasAccess(me.id, post)) return { data: { ok: true } };
  return payCreator(me, body, {
    creatorId: post.createByUserId,
    kind: 'ppv_post',
    grossEur,
    postId: post.id,
  });
});

/*
 * Handles what a member does to a single post: open, delete, like, react with an emoji, save and
 * hide. Plain likes live in the post's likedBy set and emojis in a separate map, and the routes
 * keep the two in step: setting an emoji also likes the post, and toggling the like drops the
 * emoji. Actions on a post by its id first check that the viewer may see it, except deletion,
 * which checks for the author.
 */
import { countBy, orderBy } from 'es-toolkit';

import type { PostEmojiState } from '@/social/post/reactions/PostEmojiState';

import { sliceOf } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { emitToAll } from '../../kit/socket.ts';
import { createState } from '../../kit/state.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import {
  canSeePost,
  findPost,
  getPost,
  postFor,
  posts,
  removePost,
  type StoredPost,
} from '../../world/posts.ts';
import { follows } from '../../world/relations.ts';

const REACTIONS_PER_PAGE = 10;
const EMOJIS = ['❤️', '😂', '😢', '🔥', '🙃'];
/**
 * 🔥 stands twice, so it takes two of the four turns and the seeded counts differ.
 */
const SEEDED_EMOJIS = ['🔥', '❤️', '🔥', '😂'];

/** By post id, then by member id. About a third of the seeded likes carry an emoji. */
const reactions = createState(
  () =>
    new Map(
      posts().map(({ id, likedBy }) => {
        const fans = [...likedBy].filter((memberId) => scatter(`emoji ${id}/${memberId}`, 0, 2) === 0);
        return [id, new Map(fans.map((memberId) => [memberId, cycle(SEEDED_EMOJIS, id + memberId)]))];
      }),
    ),
);

/**
 * A post added after the map was built has no entry yet. The new map is stored before it is
 * returned, so that changes made by the callers last.
 */
function reactionsTo(postId: number) {
  const ofPost = reactions().get(postId) ?? new Map<number, string>();
  reactions().set(postId, ofPost);
  return ofPost;
}

function emojiState(viewerId: number, postId: number): PostEmojiState {
  // For 🔥, ❤️, 🔥 this gives 🔥 2 and ❤️ 1, which are then sorted with the highest count first.
  const counts = Object.entries(countBy([...reactionsTo(postId).values()], (emoji) => emoji));
  const top = orderBy(
    counts.map(([emoji, count]) => ({ emoji, count })),
    ['count'],
    ['desc'],
  );
  // `mine` is also null for a member who liked the post without an emoji.
  return { mine: reactionsTo(postId).get(viewerId) ?? null, top: top.slice(0, 3) };
}

function visiblePost(viewerId: number, id: string): StoredPost {
  const post = getPost(id);
  // A post the viewer may not see is treated like a missing one.
  return found(canSeePost(viewerId, post) ? post : undefined);
}

/** Tells whether the member is now in the set. */
function toggle(memberIds: Set<number>, id: number): boolean {
  // Set.delete returns true only if the id was there, so a present member is taken out and an
  // absent one put in.
  if (!memberIds.delete(id)) memberIds.add(id);
  return memberIds.has(id);
}

api.get('post/:id', ({ me, params }) => ({ data: { post: postFor(me.id, visiblePost(me.id, params.id)) } }));

api.delete('post/:id', ({ me, params }) => {
  const post = getPost(params.id);
  if (post.createByUserId !== me.id) refuse(403, 'NOT_YOUR_POST');
  removePost(post.id);
  // Goes out to everyone after the removal, carrying just the id.
  emitToAll('post:deleted', { data: { postId: post.id } });
  return { data: { deleted: true } };
});

api.post('post/:id/react', ({ me, params }) => {
  const post = visiblePost(me.id, params.id);
  // Cleared whichever way the toggle goes: an unliked post must not keep an emoji, and a fresh
  // like starts plain.
  reactionsTo(post.id).delete(me.id);
  const liked = toggle(post.likedBy, me.id);
  // Taking a like back sends nothing.
  if (liked) notify(post.createByUserId, me, 'POST_LIKE', { postId: post.id });
  return { data: { liked } };
});

api.post('post/:id/save', ({ me, params }) => ({
  data: { saved: toggle(visiblePost(me.id, params.id).savedBy, me.id) },
}));

api.post('post/:id/hide', ({ me, params }) => ({
  data: { hidden: toggle(visiblePost(me.id, params.id).hiddenBy, me.id) },
}));

api.get('post/:id/liked-users', ({ me, params, query }) => {
  const post = visiblePost(me.id, params.id);
  const { items, total } = sliceOf([...post.likedBy], query, REACTIONS_PER_PAGE);
  // Member records are fetched for this page only. `reaction` stays undefined for a plain like.
  const list = items.map((id) => ({
    ...publicRecord(getMember(id)),
    isFollowing: follows.has(me.id, id),
    reaction: reactionsTo(post.id).get(id),
  }));
  // 21 likes at 10 a page give lastPage 3, and no likes give 0.
  return {
    data: {
      list,
      pagination: { limit: REACTIONS_PER_PAGE, total, lastPage: Math.ceil(total / REACTIONS_PER_PAGE) },
    },
  };
});

api.get('post/emoji', ({ me, query }) => {
  const ids = query.text('ids').split(',');
  if (ids.length > 50) refuse(422, 'TOO_MANY_IDS');
  // Unknown ids are dropped without an error, so the answer can hold fewer keys than were asked
  // for. The limit above counts them all the same.
  const known = ids.flatMap((id) => findPost(id)?.id ?? []);
  return { data: Object.fromEntries(known.map((id) => [id, emojiState(me.id, id)])) };
});

api.put('post/:id/emoji', ({ me, params, body }) => {
  const post = visiblePost(me.id, params.id);
  const emoji = body.optional.oneOf('emoji', EMOJIS);
  if (emoji) reactionsTo(post.id).set(me.id, emoji);
  else reactionsTo(post.id).delete(me.id);
  // Leaving out the emoji removes only the emoji; the like is kept or even added. Adding to a Set
  // twice changes nothing.
  post.likedBy.add(me.id);
  return { data: emojiState(me.id, post.id) };
});

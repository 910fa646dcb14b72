/*
 * Serves the feed, narrowed on request to followed authors or friends, and lets the control side
 * add posts.
 */
import { pageOf } from '../../kit/paging.ts';
import { api, control } from '../../kit/routes.ts';
import { getMember } from '../../world/members.ts';
import { addPost, postFor, visiblePosts } from '../../world/posts.ts';
import { areFriends, follows } from '../../world/relations.ts';

/**
 * Both are called as (viewer, author). `has` is detached from `follows` here, so it must work
 * without its `this`.
 */
const AUDIENCES = { following: follows.has, friends: areFriends };

api.get('post', ({ me, query }) => {
  const scope = query.optional.oneOf('scope', ['following', 'friends']);
  // The viewer's own posts stay in under either scope.
  const posts = visiblePosts(me.id).filter(
    ({ createByUserId: author, hiddenBy }) =>
      !hiddenBy.has(me.id) && (!scope || author === me.id || AUDIENCES[scope](me.id, author)),
  );
  const page = pageOf(posts, query);
  return { data: { ...page, list: page.list.map((post) => postFor(me.id, post)) } };
});

control.post('posts', ({ body }) => {
  const { id } = addPost({
    createByUserId: getMember(body.text('author')).id,
    content: body.text('content'),
  });
  return { id };
});

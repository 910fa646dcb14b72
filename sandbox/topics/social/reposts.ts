/*
 * Switches a member's repost of a post on or off, and adds to a post's share count. A repost is an
 * ordinary stored post whose parentId names its source, so the number of reposts is counted from
 * the posts themselves.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getMember } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { addPost, findPost, getPost, posts, removePost, type StoredPost } from '../../world/posts.ts';
import { eitherBlocks } from '../../world/relations.ts';

function checkRepostable(memberId: number, { createByUserId: authorId, postType, fanLock }: StoredPost) {
  if (authorId === memberId) refuse(400, 'REPOST_OWN_POST');
  if (eitherBlocks(memberId, authorId)) refuse(403, 'REPOST_BLOCKED');
  if (postType !== 'public') refuse(403, 'REPOST_NOT_PUBLIC');
  if (getMember(authorId).isPrivate) refuse(403, 'REPOST_PRIVATE_ACCOUNT');
  if (fanLock?.access) refuse(403, 'REPOST_FANS');
}

api.post('post/:id/repost', ({ me, params, body }) => {
  const source = findPost(params.id) ?? refuse(404, 'REPOST_UNAVAILABLE');
  // A function rather than a list, so that the count in the answer is taken after the repost was
  // added or removed.
  const reposts = () => posts().filter(({ parentId }) => parentId === source.id);
  const mine = reposts().find(({ createByUserId }) => createByUserId === me.id);

  // Taking a repost back skips checkRepostable, so a later block or a change to a private account
  // does not hold it in place.
  if (mine) {
    removePost(mine.id);
  } else {
    checkRepostable(me.id, source);
    const content = body.optional.text('content');
    // Without a text the post carries repostTargetId in place of content. Both forms set parentId,
    // so both count.
    addPost({
      createByUserId: me.id,
      parentId: source.id,
      ...(content ? { content } : { repostTargetId: source.id }),
    });
    notify(source.createByUserId, me, 'POST_SHARE', { postId: source.id });
  }
  return { data: { reposted: !mine, postId: source.id, numberOfReposts: reposts().length } };
});

api.post('post/:id/forwarded', ({ params, body }) => {
  const post = getPost(params.id);
  post.numberOfShares += body.number('count');
  return { data: { numberOfShares: post.numberOfShares } };
});

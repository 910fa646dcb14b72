/*
 * Runs the comments under posts: listing threads, writing, editing, deleting, liking and
 * translating. Stored comments are flat, and a reply only points at another comment by
 * `replyToCommentId`. `commentFor` builds the tree from that for one viewer when an answer is
 * made. A new comment is stored first and then announced by `tellOfComment`, which needs its id.
 */
import type { CommentFile } from '@/social/comments/CommentFile';
import type { PostComment } from '@/social/comments/PostComment';

import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import type { Wire } from '../../kit/Wire.ts';
import {
  addComment,
  CLOSED_POST_ID,
  comments,
  commentsOf,
  type StoredComment,
} from '../../world/comments.ts';
import { activeMembers, getMember, type Member, publicRecord } from '../../world/members.ts';
import { mentionedIn } from '../../world/mentions.ts';
import { notify } from '../../world/notifications.ts';
import { canSeePost, decoratePosts, getPost, type StoredPost } from '../../world/posts.ts';
import { translationOf } from './translations.ts';

const MAX_SUGGESTIONS = 10;

// The count is taken from the store and includes replies, so it can be higher than the number of
// threads listed.
decoratePosts(({ id }) => ({ numberOfComments: commentsOf(id).length }));

const getComment = (id: number | string) => found(comments().get(Number(id)));

const repliesTo = ({ id, postId }: StoredComment) =>
  commentsOf(postId).filter(({ replyToCommentId }) => replyToCommentId === id);

/**
 * Existence comes before ownership: an unknown id fails in `getComment`, while someone else's
 * comment gets a 403.
 */
function ownComment(memberId: number, id: string) {
  const comment = getComment(id);
  return comment.createByUserId === memberId ? comment : refuse(403, 'NOT_YOUR_COMMENT');
}

/**
 * Calls itself for the replies, so each level is shaped for the same viewer. The `likedBy` set
 * stays behind; the viewer gets its size and whether they are in it.
 */
function commentFor(viewerId: number, stored: StoredComment): Wire<PostComment> {
  const { likedBy, ...comment } = stored;
  const replies = repliesTo(stored).map((reply) => commentFor(viewerId, reply));
  // A comment with only files has no text, so a stock phrase is shown and the flag tells the app
  // that nobody typed it. The stored content stays as it is.
  const mediaPlaceholder = comment.content.trim() === '';
  return {
    ...comment,
    content: mediaPlaceholder ? 'Sent an attachment' : comment.content,
    mediaPlaceholder,
    createByUser: publicRecord(getMember(comment.createByUserId)),
    isLike: likedBy.has(viewerId),
    numberOfLikes: likedBy.size,
    replies,
    replyCount: replies.length,
  };
}

function writtenIn(body: Fields) {
  const content = (body.optional.text('content') ?? '').trim();
  const files = (body.optional.records('files') ?? []).map((file): CommentFile => ({
    ...file.raw,
    url: file.text('url'),
  }));
  // Either text or a file is enough. Blanks alone are trimmed away and count as no text.
  return content || files.length > 0 ? { content, files } : refuse(422, 'EMPTY_COMMENT');
}

/** Everybody it concerns hears of it once: whom it names, whom it answers, and the post's author. */
function tellOfComment(
  me: Member,
  { id: commentId, content, replyToCommentId }: StoredComment,
  post: StoredPost,
) {
  const { id: postId, createByUserId: authorId } = post;
  const about = { postId, commentId, replyToCommentId };
  // People who cannot see the post are dropped here, before the later checks use the list to avoid
  // telling someone twice.
  const named = mentionedIn(content).filter((id) => canSeePost(id, post));
  const answered = replyToCommentId ? getComment(replyToCommentId).createByUserId : undefined;
  for (const id of named) notify(id, me, 'COMMENT_MENTION', about);
  if (answered && !named.includes(answered)) notify(answered, me, 'COMMENT_REPLY', about);
  // Order of preference is mention, reply, author. If member 7 wrote both the post and the comment
  // being answered, 7 gets COMMENT_REPLY and no POST_COMMENT; if also mentioned, only
  // COMMENT_MENTION.
  if (authorId !== answered && !named.includes(authorId)) notify(authorId, me, 'POST_COMMENT', about);
}

api.get('post/:id/comment', ({ me, params }) => {
  const threads = commentsOf(getPost(params.id).id).filter(({ replyToCommentId }) => !replyToCommentId);
  // `toReversed` makes a copy with the last thread first. The replies within a thread keep their
  // stored order.
  return { data: { list: threads.toReversed().map((comment) => commentFor(me.id, comment)) } };
});

api.post('post/:id/comment', ({ me, params, body }) => {
  const post = getPost(params.id);
  const postId = post.id;
  if (postId === CLOSED_POST_ID) refuse(403, 'COMMENTS_DISABLED');
  const threadId = body.optional.number('replyToCommentId');
  // Looks the comment up so that a reply to an unknown one is refused before anything is stored.
  // Without a `replyToCommentId` the value stays undefined and the comment starts a thread.
  const replyToCommentId = threadId && getComment(threadId).id;
  const comment = addComment({ ...writtenIn(body), postId, createByUserId: me.id, replyToCommentId });
  tellOfComment(me, comment, post);
  return { data: { comment: commentFor(me.id, comment) } };
});

api.put('post/:id/comment/:commentId', ({ me, params, body }) => {
  // Both arguments are worked out before `Object.assign` runs, so a refused edit leaves the
  // comment unchanged.
  const comment = Object.assign(ownComment(me.id, params.commentId), writtenIn(body));
  return { data: { comment: commentFor(me.id, comment) } };
});

api.delete('post/:id/comment/:commentId', ({ me, params }) => {
  const comment = ownComment(me.id, params.commentId);
  for (const { id } of [comment, ...repliesTo(comment)]) comments().delete(id);
  return { data: { deleted: true } };
});

api.post('post/:id/comment/:commentId/react', ({ me, params }) => {
  const { id: commentId, postId, likedBy, createByUserId } = getComment(params.commentId);
  // `delete` returns false when the member was not in the set, and that means this is a like.
  // Taking a like back notifies nobody.
  if (!likedBy.delete(me.id)) {
    likedBy.add(me.id);
    notify(createByUserId, me, 'COMMENT_LIKE', { postId, commentId });
  }
  return { data: { isLike: likedBy.has(me.id) } };
});

api.get('post/comment/:id/translation', ({ params, query }) =>
  translationOf(getComment(params.id).content, query),
);

api.get('user/mention-users', ({ me, query }) => {
  // Leaves the member out by comparing objects, which relies on `me` being the same object that
  // the member list holds.
  const people = activeMembers().filter(
    (member) => member !== me && matches(query.optional.text('search'), member.username, member.fullName),
  );
  return { data: { list: people.slice(0, MAX_SUGGESTIONS).map(publicRecord) } };
});

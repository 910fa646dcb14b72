import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import type { PostAuthor } from '@/social/post/Post';
import { readAuthor } from '@/social/post/readPost';

import { readCommentFile, type CommentFile } from './CommentFile';

export interface PostComment {
  id: string;
  /** May hold mentions as "@[name](id)". */
  content: string;
  /** `content` only stands in for the media, and is not the member's own text. */
  mediaPlaceholder: boolean;
  files: CommentFile[];
  createByUser?: PostAuthor;
  createByUserId?: string;
  createdAt?: string;
  isLike: boolean;
  numberOfLikes: number;
  /** On a reply: the top-level comment that holds it. Threads are one level deep. */
  replyToCommentId?: string;
  replies: PostComment[];
  replyCount: number;
}

export function readComment(value: unknown, threadId?: string): PostComment | undefined {
  const comment = readRecord(value);
  const id = readId(comment.id) ?? readId(comment._id);
  if (!id) return undefined;

  const author = readAuthor(comment.createByUser);
  const replies = readList(comment.replies, (reply) => readComment(reply, id));
  return {
    id,
    content: readText(comment.content) ?? '',
    mediaPlaceholder: Boolean(comment.mediaPlaceholder),
    files: readList(comment.files, readCommentFile),
    createByUser: author,
    createByUserId: readId(comment.createByUserId) ?? author?.id,
    createdAt: readText(comment.createdAt),
    isLike: Boolean(comment.isLike),
    numberOfLikes: readNumber(comment.numberOfLikes) ?? 0,
    replyToCommentId: readId(comment.replyToCommentId) ?? threadId,
    replies,
    replyCount: readNumber(comment.replyCount) ?? replies.length,
  };
}

/** What the member wrote. */
export const ownTextOf = ({ content, mediaPlaceholder }: PostComment) => (mediaPlaceholder ? '' : content);

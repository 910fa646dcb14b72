/*
 * Reads and changes the comments of a post on the server, and uploads the media for them. Edits,
 * deletions, likes and new comments each give a sending helper the request together with a way to
 * look up the outcome in the post's comments. Those lookups run over the flattened list of
 * `withReplies`, so a reply is found just as a top-level comment is. Uploads stand apart and
 * return only the url of the stored file.
 */
import { Fennik } from '@/core/api/Fennik';
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { requireList } from '@/core/http/requireRecord';
import { answerOr, answerOrGone } from '@/core/sending/answerOr';
import { asStored } from '@/core/sending/asStored';
import { createChoice } from '@/core/sending/createChoice';
import { createMaker } from '@/core/sending/createMaker';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { FILE_UPLOAD_PATH, multipartHeaders } from '@/core/upload/uploadMediaApi';
import { getPack } from '@/i18n/usePack';
import { readBoolean, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { sameId } from '@/lib/sameId';
import { transfer, type FormFile } from '@/platform/transfer';

import type { CommentFile } from './CommentFile';
import { commentStrings } from './commentStrings';
import { ownTextOf, readComment, type PostComment } from './PostComment';

export const COMMENT_IMAGE_MAX_BYTES = 10 * 1024 * 1024;
export const VOICE_TYPE = 'audio/mp4';

const UPLOAD_TIMEOUT_MS = 120_000;

/** Every comment of a post, each with its replies. */
export async function fetchComments(postId: string): Promise<PostComment[]> {
  const { list } = readRecord(unwrapData(await Fennik.getComment(postId)));
  return readList(list, (comment) => readComment(comment));
}

/**
 * Puts each comment right before its replies, so one comment with two replies gives three entries.
 * A single level of flattening is enough because threads go no deeper.
 */
export const withReplies = (comments: readonly PostComment[]) =>
  comments.flatMap((comment) => [comment, ...comment.replies]);

/** For whoever concludes something from what it lacks. */
const requireComments = async (postId: string) =>
  withReplies(
    requireList(readRecord(unwrapData(await Fennik.getComment(postId))).list, (comment) =>
      readComment(comment),
    ),
  );

/** The server says so: it is not there, and the others are. Rejects where the post has gone too. */
export const isCommentGone = async (postId: string, id: string | undefined) =>
  !(await requireComments(postId)).some((comment) => comment.id === id);

/**
 * Both texts pass through `asStored`, so differences that it evens out do not count. A media
 * placeholder is compared as no text, which lets a voice comment sent without words match its
 * stored form.
 */
const hasText = (comment: PostComment, typed: string) => asStored(ownTextOf(comment)) === asStored(typed);

export const editComment = (postId: string, id: string, edited: Pick<PostComment, 'content' | 'files'>) =>
  answerOr(Fennik.editComment(postId, id, edited), async () => {
    const now = (await requireComments(postId)).find((comment) => comment.id === id);
    // The edit counts as made only if the text and the number of files agree with what was sent.
    // Files are compared by number, not by url, and `undefined` means that the list does not
    // confirm the edit.
    return now && hasText(now, edited.content) && now.files.length === edited.files.length ? now : undefined;
  });

export const deleteComment = (postId: string, id: string) =>
  answerOrGone(Fennik.deleteComment(postId, id), id, () => requireComments(postId));

/** The server only toggles. By the ids of the post and the comment. */
const likes = createChoice<boolean>({
  async send(key) {
    // `toggleCommentLike` builds the key, so "101/7" means comment 7 of post 101. Both places that
    // split it depend on that order.
    const [postId = '', commentId = ''] = key.split('/');
    return Fennik.reactToComment(postId, commentId);
  },
  // Gives `undefined` for a comment that is not in the list, which differs from `false` for one
  // that is there without a like.
  async read(key) {
    const [postId = '', commentId] = key.split('/');
    return withReplies(await fetchComments(postId)).find(({ id }) => id === commentId)?.isLike;
  },
  // The state comes from the answer instead of being assumed from the tap. With a toggle, a
  // request sent twice ends where it began, hence also `neverTwice`.
  heldAfter: (answer) => readBoolean(readRecord(unwrapData(answer)).isLike),
  neverTwice: true,
  outlastsBreaks: createKeptEntries('commentLikes', readBoolean),
});

export const likeArrivals = likes.arrivals;

/** Likes a comment, given as it is shown, or takes the like back. */
export const toggleCommentLike = (postId: string, { id, isLike }: PostComment) =>
  likes.choose(`${postId}/${id}`, !isLike, { shown: isLike });

export const resumeCommentLikes = () => likes.resume(likes.choose);

interface NewComment {
  postId: string;
  content: string;
  files?: CommentFile[];
  replyToCommentId?: string;
  replyUserId?: string;
}

/** Of one kind there may be several without an answer, and all photos have the same name. */
const mediaOf = ([file]: readonly CommentFile[] = []) => file?.url;

export const newComments = createMaker({
  kind: 'comment',
  list: ({ postId }) => requireComments(postId),
  // `postId` only addresses the request and is kept out of the comment that is sent.
  create: ({ postId, ...comment }: NewComment) => Fennik.replyToComment(postId, comment),
  // A stored comment is taken for the sent one only if author, thread, text and first file all
  // agree. A missing thread id gets the same fallback on both sides, so a top-level comment can
  // match another but not a reply.
  isIt: (made, sent) =>
    sameId(made.createByUserId, getCurrentUser()?.id) &&
    sameId(made.replyToCommentId ?? '', sent.replyToCommentId ?? '') &&
    hasText(made, sent.content) &&
    mediaOf(made.files) === mediaOf(sent.files),
});

async function upload(media: FormFile): Promise<string> {
  const form = await transfer.createForm({ media, mediaType: 'media' });
  const headers = multipartHeaders((await getAuthTokenAsync()) ?? '');
  const answer = await mainApi.put(FILE_UPLOAD_PATH, form, { headers, timeoutMs: UPLOAD_TIMEOUT_MS });
  const url = readText(readRecord(unwrapData(answer)).url);
  // An answer without a url is treated as a failed upload, so callers get either a usable url or a
  // rejection.
  if (!url) throw new Error('Upload failed');
  return url;
}

/**
 * Case is ignored, so "image/PNG" gives "png", and any type that does not mention PNG gives "jpg".
 * Only the file name is affected; `type` is sent on as given.
 */
const photoExtensionOf = (type: string) => (/png/i.test(type) ? 'png' : 'jpg');

export const uploadImage = (uri: string, type = 'image/jpeg') =>
  upload({ uri, type, name: `comment-${Date.now()}.${photoExtensionOf(type)}` });

export const uploadVoice = (uri: string) =>
  upload({ uri, type: VOICE_TYPE, name: `voice-${Date.now()}.m4a` });

/**
 * The code is searched for within the message, so it is also found inside a longer one. Other
 * failures share one general text.
 */
export function commentErrorText(error: unknown): string {
  const strings = getPack(commentStrings);
  return readFailure(error).message.includes('COMMENTS_DISABLED')
    ? strings.commentsTurnedOff
    : strings.postFailed;
}

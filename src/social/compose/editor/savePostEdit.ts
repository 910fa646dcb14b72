import { isEqual, omitBy, pick } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { answerOr } from '@/core/sending/answerOr';
import { stripInternalFileFields } from '@/core/upload/MediaFile';
import { uploadMultipleImages } from '@/core/upload/uploadMedia';
import { getPack } from '@/i18n/usePack';
import { changedFields } from '@/lib/ownChanges';
import { applyFansAccess } from '@/social/compose/access/applyFansAccess';
import { composeStrings } from '@/social/compose/composeStrings';
import { mediaWithMusic, type PostFields } from '@/social/compose/form/PostFields';
import { feedRatio } from '@/social/compose/media/formMedia';
import type { FansAccessChoice } from '@/social/fans/FansAccessChoice';
import { FEED_MARKS } from '@/social/post/actions/editedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { withAccess } from '@/social/post/postRules';
import { readPost } from '@/social/post/readPost';
import { toast } from '@/ui/toast';

import { editableFields, postEditBody } from './postEditBody';

/** Answers the lock that the post has afterwards: the old one when nothing changed or the call failed. */
async function updateLock(post: Post, choice: FansAccessChoice | null): Promise<Post['fanLock']> {
  const { id, fanLock } = post;
  const isChanged =
    choice?.access !== fanLock?.access || (choice?.access === 'ppv' && choice.priceEur !== fanLock?.priceEur);
  const isApplied = isChanged && (await applyFansAccess(id, choice, getPack(composeStrings).faLockEditFail));
  return isApplied ? withAccess(post, choice).fanLock : fanLock;
}

/** Each edit sends these, changed or not. */
const SENT_ALWAYS = ['content', 'files', 'link', 'postType', 'countries'] as const;

const hasSameFiles = (one: PostFields, other: PostFields) =>
  isEqual(one.media.map(stripInternalFileFields), other.media.map(stripInternalFileFields));

/** What the phone has measured of a file, such as a video's length, is no change of the member's. */
export const ownEdits = (opened: PostFields, typed: PostFields): Partial<PostFields> =>
  changedFields(opened, hasSameFiles(opened, typed) ? { ...typed, media: opened.media } : typed);

/** What tells an edit that has arrived from one that has not. */
const written = ({
  content,
  postType,
  files,
}: Pick<Post, 'content' | 'postType'> & { files: { url?: string }[] }) => [
  content,
  postType,
  ...files.map(({ url }) => url),
];

interface Edit {
  /** What the form was opened with. */
  opened: PostFields;
  typed: PostFields;
  scheduledTime?: string;
}

/**
 * Uploads what is new, saves the edit and answers the post as it now stands. What the member has left alone stays as it
 * is by now: a list may have held the post since before it was edited on another phone.
 */
export async function savePostEdit(given: Post, { opened, typed, scheduledTime }: Edit): Promise<Post> {
  const post = (await fetchPost(given.id, pick(given, [...SENT_ALWAYS, ...FEED_MARKS]))) ?? given;
  const fields = { ...editableFields(post), ...ownEdits(opened, typed) };
  const added = mediaWithMusic(fields).filter(({ url }) => !url);
  const uploaded = await uploadMultipleImages(added, feedRatio(fields.media).video);
  const body = postEditBody(post, fields, uploaded, scheduledTime);
  await answerOr(Fennik.editPost(post.id, body), async () => {
    const now = await fetchPost(post.id);
    return now && isEqual(written(now), written(body)) && !isEqual(written(post), written(body))
      ? now
      : undefined;
  });
  if (scheduledTime) toast.show(getPack(composeStrings).pdScheduledDone, toast.LONG);

  // The body leaves out what the server adds to a file, such as its sensitive mark.
  const files = body.files.map((file) => ({ ...post.files.find(({ url }) => url === file.url), ...file }));
  return {
    ...(readPost({ ...post, ...omitBy(body, (value) => value === undefined), files }) ?? post),
    linkPreview: body.link === post.link ? post.linkPreview : undefined,
    venue: fields.venue ?? undefined,
    taggedStores: fields.taggedStores,
    taggedProducts: fields.taggedProducts,
    fanLock: await updateLock(post, fields.fansAccess),
  };
}

import { CanceledError } from 'axios';
import { isEqual, omitBy, pick } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { isGone } from '@/core/http/isGone';
import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { type MediaFile, stripInternalFileFields } from '@/core/upload/MediaFile';
import { uploadMultipleImages } from '@/core/upload/uploadMedia';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { applyFansAccess } from '@/social/compose/access/applyFansAccess';
import { composeStrings } from '@/social/compose/composeStrings';
import { type FormMedia, mediaWithMusic, type PostFields } from '@/social/compose/form/PostFields';
import { feedRatio } from '@/social/compose/media/formMedia';
import { isSameAccess, keepLock } from '@/social/fans/postLocks';
import { FEED_MARKS } from '@/social/post/actions/editedPosts';
import { fetchPost, isPostGone } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { withAccess } from '@/social/post/postRules';
import { readPost } from '@/social/post/readPost';
import { toast } from '@/ui/toast';

import { editableFields, postEditBody } from './postEditBody';

/** Each edit sends these, changed or not. */
const SENT_ALWAYS = ['content', 'files', 'link', 'postType', 'countries'] as const;

const isSameFile = (one: FormMedia, other: FormMedia) =>
  one.key === other.key && isEqual(stripInternalFileFields(one), stripInternalFileFields(other));

/** What the phone has measured of a file, such as a video's length, is no change of the member's. */
export const unmeasured = (opened: PostFields, typed: PostFields): PostFields => ({
  ...typed,
  media: typed.media.map((item) => opened.media.find((known) => isSameFile(known, item)) ?? item),
});

/** What a list holds of a post may be older than an edit on another phone. */
export const fetchNewest = (given: Post) => fetchPost(given.id, pick(given, [...SENT_ALWAYS, ...FEED_MARKS]));

const idsOf = (tagged: readonly { id: string }[]) => tagged.map(({ id }) => id);

/** What tells an edit that has arrived from one that has not. */
const written = (post: Written) => [
  post.content,
  post.postType,
  post.link,
  post.scheduledTime,
  post.countries,
  post.venue?.id,
  idsOf(post.taggedStores),
  idsOf(post.taggedProducts),
  post.files.map(({ url }) => url),
  post.files.map(({ music }) => music?.trackId),
];

type Written = Pick<
  Post,
  'content' | 'postType' | 'link' | 'scheduledTime' | 'countries' | 'taggedStores' | 'taggedProducts'
> & { venue?: Post['venue'] | null; files: Partial<MediaFile>[] };

/** The post itself is gone, and not only a product or a place that it names. */
export class PostDeletedError extends Error {}

/** Uploads what is new, saves the newest version as `edit` changes it, and answers the post as it now stands. */
export async function savePostEdit(
  given: Post,
  edit: (newest: PostFields) => PostFields,
  scheduledTime?: string,
): Promise<Post> {
  const isSameMember = watchAccount();
  const post = (await fetchNewest(given)) ?? given;
  const fields = edit(editableFields(post));
  const added = mediaWithMusic(fields).filter(({ url }) => !url);
  const uploaded = await uploadMultipleImages(added, feedRatio(fields.media).video);
  const body = postEditBody(post, fields, uploaded, scheduledTime);
  const [before, sent] = [written(post), written({ ...fields, ...body, countries: fields.countries })];
  const { fansAccess } = fields;
  const isLockChanged = !isSameAccess(fansAccess, post.fanLock);
  // The edit may arrive, and its answer find nobody who could still lock the post. A lock that is to follow stays.
  const lock = isLockChanged ? await keepLock(post.id, fansAccess, post.fanLock) : undefined;
  if (!isSameMember()) throw new CanceledError();
  try {
    await answerOr(Fennik.editPost(post.id, body), async () => {
      const now = await fetchPost(post.id);
      const hasArrived =
        now && written(now).some((value, at) => isEqual(value, sent[at]) && !isEqual(value, before[at]));
      return hasArrived || undefined;
    });
  } catch (error) {
    // Whoever is told that it failed may leave it at that. Only new photos could be open to everybody by now.
    await lock?.end(!isRefusal(error) && uploaded.length > 0, lock.earlier);
    const isDeleted = isGone(error) && (await isPostGone(post.id).catch(() => false));
    throw isDeleted ? new PostDeletedError('The post is deleted', { cause: error }) : error;
  }
  if (scheduledTime) toast.show(getPack(composeStrings).pdScheduledDone, toast.LONG);

  const isLockSet =
    isLockChanged &&
    (await applyFansAccess(post.id, fansAccess, getPack(composeStrings).faLockEditFail, {
      before: post.fanLock,
    }));
  await lock?.end();
  if (!isSameMember()) throw new CanceledError();

  // The body leaves out what the server adds to a file, such as its sensitive mark.
  const files = body.files.map((file) => ({ ...post.files.find(({ url }) => url === file.url), ...file }));
  return {
    ...(readPost({ ...post, ...omitBy(body, (value) => value === undefined), files }) ?? post),
    linkPreview: body.link === post.link ? post.linkPreview : undefined,
    venue: fields.venue ?? undefined,
    taggedStores: fields.taggedStores,
    taggedProducts: fields.taggedProducts,
    // The old one when nothing changed or the call failed.
    fanLock: isLockSet ? withAccess(post, fansAccess).fanLock : post.fanLock,
  };
}

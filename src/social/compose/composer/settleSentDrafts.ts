import { difference, noop } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import type { Unanswered } from '@/core/sending/unanswered';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { contentsHash, newPosts } from '@/core/upload/newPosts';
import { readFileNames } from '@/core/upload/sentFiles';
import { unpublishStrings } from '@/core/upload/unpublishStrings';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { DAY_MS } from '@/lib/durations';
import { readRecord, readText } from '@/lib/read';
import { canSubtitle } from '@/media/video/subtitles/canSubtitle';
import { startSubtitles } from '@/media/video/subtitles/startSubtitles';
import { applyFansAccess } from '@/social/compose/access/applyFansAccess';
import { composeStrings } from '@/social/compose/composeStrings';
import { draftsGoingOut } from '@/social/compose/drafts/draftsGoingOut';
import type { PostDraft } from '@/social/compose/drafts/PostDraft';
import { deleteDraft, listDrafts, unmarkDraft } from '@/social/compose/drafts/postDrafts';
import { readChoice } from '@/social/fans/postLocks';
import { toast } from '@/ui/toast';

import { uploadOf } from './newPostOf';

interface Sent {
  id: string;
  /** Unless the member has opened or deleted it since, which changes nothing about the post. */
  draft?: PostDraft;
  /** Unless the answer came, or the app ended before the post was sent. */
  lost?: Unanswered;
}

async function settle(userId: string, { id, draft, lost }: Sent, isSameMember: () => boolean) {
  const strings = getPack(composeStrings);
  const sent = lost?.traces.at(-1);
  const upload = uploadOf(draft ?? { id, sent: { scheduledTime: readText(sent?.scheduledTime) } });
  const made = draft?.sent?.postId ? undefined : await newPosts.findSent(id, upload);
  const postId = draft?.sent?.postId ?? made?.id;
  if (!isSameMember()) return;
  if (postId) {
    const access = sent ? readChoice(sent.access) : draft?.fansAccess;
    // A price that the member has set by hand since stays.
    if (access && !readRecord(made?.data.fanLock).access)
      await applyFansAccess(postId, access, strings.faLockAfterPostFail, { unwanted: upload.run.signal });
    if (!isSameMember()) return;
    if (draft?.hasSubtitles && canSubtitle(upload.draft.items)) startSubtitles(postId, { openEditor: false });
  }
  // Tries may have differed, and nobody knows which one got through.
  const isAsSent = !lost?.madeId && !lost?.traces.some(({ contents }) => contents !== contentsHash(upload));
  const isDone = draft && postId && isAsSent;
  if (isDone) {
    await deleteDraft(userId, id);
    toast.show(draft.sent?.scheduledTime ? strings.pdScheduledDone : strings.pdPublished, toast.LONG);
  } else if (draft) {
    await unmarkDraft(userId, id);
    const mayBeThere = draft.sent?.scheduledTime ? strings.pdMayBeScheduled : strings.pdMayBeUp;
    if (!draft.sent?.isTold) toast.show(postId ? mayBeThere : strings.pdKeptInDrafts, toast.LONG);
  }
  // A draft that is left edits this post when it is published.
  if (postId && isSameMember())
    await newPosts.noteMade(id, postId, { isDone: Boolean(isDone || lost?.isOutdone) });
}

/**
 * Takes off what a slow server has made of a post that was cancelled. Another phone may have published the same instead,
 * or an earlier try was up by then, and only a file of this phone tells them apart. Of a post without one its author is
 * told.
 */
async function takeOff({ formId, traces }: Unanswered) {
  const isSameMember = watchAccount();
  const cancelled = traces.at(-1);
  const scheduledTime = readText(cancelled?.scheduledTime);
  const late = await newPosts.findSent(formId, uploadOf({ id: formId, sent: { scheduledTime } }));
  const urls = readFileNames(cancelled?.ownFiles).map(({ url }) => url);
  const isOurs = readFileNames(late?.data.files).some(({ url }) => url && urls.includes(url));
  // It may be going out again by now.
  const isCancelled = (await newPosts.listSent()).some((one) => one.formId === formId && one.isCancelled);
  if (!late || !isCancelled || !isSameMember()) return;
  if (isOurs) await Fennik.deletePost(late.id);
  else if (urls.length === 0) {
    toast.show(getPack(unpublishStrings).mayBeOut, toast.LONG);
    await newPosts.noteMade(formId, late.id, { isDone: false });
  }
}

/**
 * Finds out what became of the posts that were going up when the app ended, the line dropped or the account was switched,
 * and tells. While that can't be read, they wait for the next time.
 */
export async function settleSentDrafts(): Promise<void> {
  const userId = getCurrentUser()?.id;
  if (!userId) return;
  const isSameMember = watchAccount();
  const isWaiting = ({ id }: Sent) => !draftsGoingOut.get().includes(id);
  const [drafts, allLost] = await Promise.all([listDrafts(userId), newPosts.listSent()]);
  const lostOf = (id: string) => allLost.find(({ formId }) => formId === id);
  const marked = drafts
    .filter(({ sent }) => sent)
    .map((draft): Sent => ({ id: draft.id, draft, lost: lostOf(draft.id) }))
    .filter(isWaiting);
  const ids = marked.map(({ id }) => id);
  const toLock = allLost
    .filter(({ formId, traces }) => !ids.includes(formId) && readChoice(traces.at(-1)?.access))
    .map((lost): Sent => ({ id: lost.formId, lost }));
  // Nobody opens them until they are known to be drafts.
  draftsGoingOut.update((all) => [...all, ...ids]);
  try {
    for (const sent of marked) if (isSameMember()) await settle(userId, sent, isSameMember);
  } finally {
    draftsGoingOut.update((all) => difference(all, ids));
  }
  const toTakeOff = allLost.filter(({ isCancelled, at }) => isCancelled && Date.now() - at < DAY_MS);
  for (const lost of toTakeOff) if (isSameMember()) await takeOff(lost).catch(noop);
  for (const sent of toLock) if (isSameMember() && isWaiting(sent)) await settle(userId, sent, isSameMember);
}

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { scrollToTop } from '@/core/store/slices/appActions';
import { storeImages } from '@/core/store/slices/composerSlice';
import { store } from '@/core/store/store';
import { ImageUploadCommanFunctions } from '@/core/upload/ImageUploadCommanFunctions';
import { newPosts } from '@/core/upload/newPosts';
import { startUploadRun } from '@/core/upload/uploadRun';
import { getPack } from '@/i18n/usePack';
import { onAccountChange, watchAccount } from '@/lib/accountChange';
import { readId, readRecord } from '@/lib/read';
import { enterInUse } from '@/navigation/inUse';
import { applyFansAccess } from '@/social/compose/access/applyFansAccess';
import { composeStrings } from '@/social/compose/composeStrings';
import { draftsGoingOut } from '@/social/compose/drafts/draftsGoingOut';
import type { PostFields } from '@/social/compose/form/PostFields';
import { listKeptLocks } from '@/social/fans/postLocks';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { toast } from '@/ui/toast';

import { askToWriteOn } from './askToWriteOn';
import type { DraftKeeper } from './createDraftKeeper';
import { newPostOf } from './newPostOf';

type AfterCreate = (post: unknown) => unknown;

interface Options {
  scheduledTime?: string;
  /** Adds to what is done with the new post. */
  wrap?: (afterCreate: AfterCreate) => AfterCreate;
}

/** A switch of the account stops the upload, so it asks first, and the draft can't be opened meanwhile. */
function noteGoingOut(draftId: string | undefined) {
  const leave = enterInUse({ kind: 'upload', ask: () => askToLeave('upload') });
  const stopWatching = onAccountChange(leave);
  if (draftId) draftsGoingOut.update((ids) => [...ids, draftId]);
  return () => {
    leave();
    stopWatching();
    draftsGoingOut.update((ids) => ids.filter((id) => id !== draftId));
  };
}

/** The server's reason, where it is words and no code. */
const reasonOf = (error: unknown) =>
  [readFailure(error).serverMessage ?? ''].filter((words) => words.includes(' '));

/** Publishes in the background. The post stays in the drafts until the server has taken it. */
export async function publishPost(
  fields: PostFields,
  keeper: DraftKeeper,
  { scheduledTime, wrap }: Options = {},
) {
  const strings = getPack(composeStrings);
  const { fansAccess } = fields;
  const isSameMember = watchAccount();
  const run = startUploadRun();
  const { signal } = run;
  const saved = keeper.handOver(fields, scheduledTime);
  const draftId = keeper.draftId();
  const noteEnd = noteGoingOut(draftId);
  const idOf = (post: unknown) => readId(readRecord(post).id);
  async function lock(post: unknown) {
    const id = idOf(post);
    // An earlier try may have made it, and for those who pay.
    const isLocked =
      readRecord(readRecord(post).fanLock).access || (id && (await listKeptLocks()).includes(id));
    if (fansAccess || isLocked)
      await applyFansAccess(id, fansAccess, strings.faLockAfterPostFail, { unwanted: signal });
  }
  const follow = wrap?.(lock) ?? lock;
  let isPublished = false;

  async function tellOfFailure(error: unknown): Promise<boolean> {
    // The draft that a switch leaves behind is looked into when the member comes back.
    if (!isSameMember()) return true;
    const isKept = await saved;
    // Without an answer a paid post may be up, and open to everybody. That is settled once the line is back.
    const isCanceled = readFailure(error).kind === 'canceled';
    const mayBeOpen = fansAccess && !isCanceled && !isRefusal(error);
    await (mayBeOpen ? keeper.noteSent({ isTold: true }) : keeper.takeBack());
    if (!isKept) void askToWriteOn(keeper, fields);
    if (isCanceled || !isKept) return false;
    const upload = { draft: newPostOf(fields, scheduledTime), run };
    const mayBeUp = draftId && (await newPosts.mayBeMade(draftId, upload, error));
    const mayBeThere = scheduledTime ? strings.pdMayBeScheduled : strings.pdMayBeUp;
    const outcome = mayBeUp ? mayBeThere : strings.pdKeptInDrafts;
    if (isSameMember()) toast.show([...reasonOf(error), outcome].join('\n'), toast.LONG);
    return true;
  }

  // The feed pictures the upload from these.
  store.dispatch(storeImages(fields.media));
  store.dispatch(scrollToTop(true));
  await ImageUploadCommanFunctions(newPostOf(fields, scheduledTime), store.dispatch, {
    formId: draftId,
    access: fansAccess,
    async afterCreate(post) {
      await keeper.noteSent({ postId: idOf(post) });
      await follow(post);
    },
    onSuccess: () => (isPublished = true),
    onError: tellOfFailure,
    onDone: store.getState().fennikReducer.onRefreshPost,
  });

  // Whoever left before it was locked finds the draft when they come back, and the lock is made up for.
  const isDone = isPublished && isSameMember();
  if (isDone && scheduledTime) toast.show(strings.pdScheduledDone, toast.LONG);
  await saved;
  if (isDone) await keeper.discard();
  noteEnd();
}

import { difference } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { newPosts } from '@/core/upload/newPosts';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { applyFansAccess } from '@/social/compose/access/applyFansAccess';
import { composeStrings } from '@/social/compose/composeStrings';
import { draftsGoingOut } from '@/social/compose/drafts/draftsGoingOut';
import { fieldsOfDraft, type PostDraft } from '@/social/compose/drafts/PostDraft';
import { deleteDraft, listDrafts, unmarkDraft } from '@/social/compose/drafts/postDrafts';
import { toast } from '@/ui/toast';

import { uploadOf } from './newPostOf';

async function settle(userId: string, draft: PostDraft, isSameMember: () => boolean) {
  const strings = getPack(composeStrings);
  const fields = fieldsOfDraft(draft);
  const sent = uploadOf(draft);
  const postId = draft.sent?.postId ?? (await newPosts.findSent(draft.id, sent))?.id;
  if (!isSameMember()) return;
  if (!postId) {
    await unmarkDraft(userId, draft.id);
    toast.show(strings.pdKeptInDrafts, toast.LONG);
    return;
  }
  if (fields.fansAccess)
    await applyFansAccess(postId, fields.fansAccess, strings.faLockAfterPostFail, {
      unwanted: sent.run.signal,
    });
  if (!isSameMember()) return;
  await deleteDraft(userId, draft.id);
  toast.show(draft.sent?.scheduledTime ? strings.pdScheduledDone : strings.pdPublished, toast.LONG);
}

/**
 * Finds out what became of the posts that were going up when the app ended or the account was switched, and tells. While
 * that can't be read, they wait for the next time.
 */
export async function settleSentDrafts(): Promise<void> {
  const userId = getCurrentUser()?.id;
  if (!userId) return;
  const isSameMember = watchAccount();
  const sent = (await listDrafts(userId)).filter(
    (draft) => draft.sent && !draftsGoingOut.get().includes(draft.id),
  );
  const ids = sent.map(({ id }) => id);
  // Nobody opens them until they are known to be drafts.
  draftsGoingOut.update((all) => [...all, ...ids]);
  try {
    for (const draft of sent) if (isSameMember()) await settle(userId, draft, isSameMember);
  } finally {
    draftsGoingOut.update((all) => difference(all, ids));
  }
}

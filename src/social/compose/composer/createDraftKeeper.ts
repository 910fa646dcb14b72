import { isEqual, noop } from 'es-toolkit';

import { newPosts } from '@/core/upload/newPosts';
import { nameInDraft } from '@/social/compose/drafts/draftFiles';
import { newDraftId, type PostDraft, toDraft } from '@/social/compose/drafts/PostDraft';
import { deleteDraft, getDraft, noteSent, saveDraft, unmarkDraft } from '@/social/compose/drafts/postDrafts';
import { type DraftFields, isDraftEmpty, type PostFields } from '@/social/compose/form/PostFields';
import { needsCompression } from '@/social/compose/media/formMedia';

import { uploadOf } from './newPostOf';

/** How to make the composer that writes to a draft let go of it, by the draft's id. */
const holders = new Map<string, () => Promise<void>>();

/** Keeps one composer's post in the drafts of the member who opened it, whoever is signed in later. */
export function createDraftKeeper(userId: string, openedId?: string) {
  // Unset until the opened draft has been read, so that nothing can touch a draft that was never shown.
  let draftId: string | undefined;
  let createdAt = Date.now();
  let isHandedOver = false;
  let lastSave: Promise<PostDraft | undefined> | undefined;
  let lastFields: DraftFields | undefined;
  /** What the draft held when another composer opened it. Only what is changed here since makes a draft of its own. */
  let leftWith: DraftFields | undefined;

  async function letGo() {
    await lastSave;
    leftWith = lastFields;
    draftId = undefined;
    lastSave = undefined;
    createdAt = Date.now();
  }

  function hold(id: string) {
    holders.set(id, letGo);
    return id;
  }

  async function discard() {
    const id = draftId;
    draftId = undefined;
    lastSave = undefined;
    if (id) holders.delete(id);
    // A draft that stays behind can be deleted by hand.
    if (id) await deleteDraft(userId, id).catch(noop);
  }

  /** Answers whether the post is now in the drafts, if there is anything to keep. Only a `full` save copies videos that await compression. */
  async function saveDraftNow(
    fields: DraftFields,
    { full = false, sent }: { full?: boolean; sent?: PostDraft['sent'] } = {},
  ): Promise<boolean | undefined> {
    if (isHandedOver) return undefined;
    if (leftWith && !sent && isEqual(fields, leftWith)) return true;
    leftWith = undefined;
    lastFields = fields;
    if (isDraftEmpty(fields)) {
      await discard();
      return undefined;
    }
    const id = (draftId ??= hold(newDraftId()));
    // Leaving out a file that already lies in the draft would delete its only copy.
    const media = fields.media.filter(
      (item) => full || !needsCompression(item) || nameInDraft(id, item.path),
    );
    const draft = { ...toDraft({ ...fields, media }, id, createdAt), sent };
    lastSave = saveDraft(userId, draft).catch(() => undefined);
    return (await lastSave) !== undefined;
  }

  return {
    saveDraftNow,
    discard,
    draftId: () => draftId,
    noteSent: async (news: PostDraft['sent']) => draftId && noteSent(userId, draftId, news).catch(noop),
    /** The upload has failed, and the draft waits for the member again. */
    takeBack: async () => draftId && unmarkDraft(userId, draftId).catch(noop),

    /** For what was still being prepared when the member left. A draft that has been changed since stays. */
    async saveLate(fields: DraftFields) {
      if (leftWith) return;
      const saved = await lastSave;
      const stored = saved && (await getDraft(userId, saved.id).catch(noop));
      if (saved?.updatedAt === stored?.updatedAt) await saveDraftNow(fields, { full: true });
    },

    /** Null when the draft is gone. Rejects when the drafts cannot be read. */
    async restoreDraft(): Promise<PostDraft | null> {
      if (openedId) await holders.get(openedId)?.();
      const draft = openedId ? await getDraft(userId, openedId) : null;
      draftId = draft ? hold(draft.id) : undefined;
      // What became of an earlier try is found when it is published again, and nobody deletes it meanwhile.
      if (draft) await newPosts.recall(draft.id, uploadOf(draft), draft.sent?.postId).catch(noop);
      if (draft?.sent) await unmarkDraft(userId, draft.id).catch(noop);
      createdAt = draft?.createdAt ?? createdAt;
      return draft;
    },

    /** The last save: from here on the draft's fate is the upload's. */
    handOver(fields: PostFields, scheduledTime?: string): Promise<boolean | undefined> {
      const saved = saveDraftNow(fields, { full: true, sent: { scheduledTime } });
      isHandedOver = true;
      return saved;
    },
  };
}

export type DraftKeeper = ReturnType<typeof createDraftKeeper>;

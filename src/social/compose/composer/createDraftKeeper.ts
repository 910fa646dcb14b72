import { noop } from 'es-toolkit';

import { nameInDraft } from '@/social/compose/drafts/draftFiles';
import { newDraftId, type PostDraft, toDraft } from '@/social/compose/drafts/PostDraft';
import { deleteDraft, getDraft, saveDraft } from '@/social/compose/drafts/postDrafts';
import { type DraftFields, isDraftEmpty, type PostFields } from '@/social/compose/form/PostFields';
import { needsCompression } from '@/social/compose/media/formMedia';

/** Keeps one composer's post in the drafts of the member who opened it, whoever is signed in later. */
export function createDraftKeeper(userId: string, openedId?: string) {
  // Unset until the opened draft has been read, so that nothing can touch a draft that was never shown.
  let draftId: string | undefined;
  let createdAt = Date.now();
  let isHandedOver = false;
  let lastSave: Promise<PostDraft | undefined> | undefined;

  async function discard() {
    const id = draftId;
    draftId = undefined;
    lastSave = undefined;
    // A draft that stays behind can be deleted by hand.
    if (id) await deleteDraft(userId, id).catch(noop);
  }

  /** Answers whether the post is now in the drafts. Only a `full` save copies videos that await compression. */
  async function saveDraftNow(fields: DraftFields, { full = false } = {}): Promise<boolean> {
    if (isHandedOver) return false;
    if (isDraftEmpty(fields)) {
      await discard();
      return false;
    }
    const id = (draftId ??= newDraftId());
    // Leaving out a file that already lies in the draft would delete its only copy.
    const media = fields.media.filter(
      (item) => full || !needsCompression(item) || nameInDraft(id, item.path),
    );
    lastSave = saveDraft(userId, toDraft({ ...fields, media }, id, createdAt)).catch(() => undefined);
    return (await lastSave) !== undefined;
  }

  return {
    saveDraftNow,
    discard,
    draftId: () => draftId,

    /** For what was still being prepared when the member left. A draft that has been changed since stays. */
    async saveLate(fields: DraftFields) {
      const saved = await lastSave;
      const stored = saved && (await getDraft(userId, saved.id).catch(noop));
      if (saved?.updatedAt === stored?.updatedAt) await saveDraftNow(fields, { full: true });
    },

    /** Null when the draft is gone. Rejects when the drafts cannot be read. */
    async restoreDraft(): Promise<PostDraft | null> {
      const draft = openedId ? await getDraft(userId, openedId) : null;
      draftId = draft?.id;
      createdAt = draft?.createdAt ?? createdAt;
      return draft;
    },

    /** The last save: from here on the draft's fate is the upload's. */
    handOver(fields: PostFields): Promise<boolean> {
      const saved = saveDraftNow(fields, { full: true });
      isHandedOver = true;
      return saved;
    },
  };
}

export type DraftKeeper = ReturnType<typeof createDraftKeeper>;

/*
 * Decides which fields the composer opens with. A draft id is tried first, and if nothing comes of
 * it, the handed files and the pending sound fill an empty post.
 */
import { getPack } from '@/i18n/usePack';
import { toPostMusic } from '@/media/music/musicClip';
import { takePendingSound } from '@/media/music/pendingSound';
import { composeStrings } from '@/social/compose/composeStrings';
import { fieldsOfDraft } from '@/social/compose/drafts/PostDraft';
import { EMPTY_POST, type PostFields } from '@/social/compose/form/PostFields';
import { fromHandedFile } from '@/social/compose/media/formMedia';
import type { ComposerParams } from '@/social/compose/routes';
import { toast } from '@/ui/toast';

import type { DraftKeeper } from './createDraftKeeper';

/** What the composer starts from: the named draft, or the files and the sound that were handed to it. */
export async function openingFields(
  { draftId, unkept, paramsData, music, aiVideoJobId }: ComposerParams,
  keeper: DraftKeeper,
): Promise<{ fields: PostFields; hasPostType: boolean }> {
  if (draftId) {
    const strings = getPack(composeStrings);
    // A failed read becomes undefined, which the toast below tells apart from null, a draft that
    // isn't there.
    const draft = await keeper.restoreDraft().catch(() => undefined);
    // Unkept changes win over the stored draft, yet the keeper has been asked to restore it by
    // then.
    if (unkept) return { fields: { ...EMPTY_POST, ...unkept }, hasPostType: unkept.postType !== undefined };
    if (draft) return { fields: fieldsOfDraft(draft), hasPostType: draft.postType !== undefined };
    toast.show(draft === null ? strings.pdNotFound : strings.pdActionFailed);
  }

  const handed = Array.isArray(paramsData) ? [] : (paramsData?.files ?? []);
  // A file's own aiVideoJobId, if it has one, overrides the shared one.
  const media = handed.map((file) => fromHandedFile({ aiVideoJobId, ...file }));
  // Taken even if music was passed, which then wins.
  const sound = takePendingSound();
  const soundMusic = sound && toPostMusic(sound, media[0]?.mediaType === 'video');
  return { fields: { ...EMPTY_POST, media, music: music ?? soundMusic }, hasPostType: false };
}

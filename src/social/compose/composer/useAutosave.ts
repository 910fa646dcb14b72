import { omit } from 'es-toolkit';
import { useEffect, useRef } from 'react';

import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { useDebounce } from '@/lib/useDebounce';
import { useOnChange } from '@/lib/useOnChange';
import { useAppState } from '@/platform/appState';
import { composeStrings } from '@/social/compose/composeStrings';
import type { DraftFields, PostFields } from '@/social/compose/form/PostFields';
import type { PostForm } from '@/social/compose/form/usePostForm';
import { askToDropTexts } from '@/ui/inUse/askToLeave';
import { toast } from '@/ui/toast';

import { askToWriteOn } from './askToWriteOn';
import type { DraftKeeper } from './createDraftKeeper';

const AUTOSAVE_PAUSE_MS = 1000;

/** An audience that nobody has chosen must not come back as the member's choice. */
const toKeep = (form: PostForm, fields: PostFields): DraftFields =>
  form.isPostTypeChosen.get() ? fields : omit(fields, ['postType']);

/**
 * Saves the post after a pause in editing, when the app goes behind, and on leaving. Answers whether the member may leave:
 * it is kept, or they let go of what a full phone can't keep.
 */
export function useAutosave(keeper: DraftKeeper, form: PostForm, fields: PostFields) {
  const isBehind = useAppState() === 'background';
  const givenUp = useRef<PostFields>(undefined);

  useDebounce(() => void keeper.saveDraftNow(toKeep(form, fields), { full: isBehind }), AUTOSAVE_PAUSE_MS, [
    fields,
  ]);
  useOnChange(isBehind, () => isBehind && keeper.saveDraftNow(toKeep(form, fields), { full: true }));

  useEffect(() => {
    const isSameMember = watchAccount();
    async function saveOnLeaving() {
      const isSaved = await keeper.saveDraftNow(toKeep(form, form.state.get()), { full: true });
      if (isSaved === undefined || !isSameMember()) return;
      if (isSaved) return toast.show(getPack(composeStrings).pdSaved);
      if (form.state.get() !== givenUp.current) await askToWriteOn(keeper, toKeep(form, form.state.get()));
    }
    return () => {
      void saveOnLeaving();
      form.state.subscribe((late) => void keeper.saveLate(toKeep(form, late)));
    };
  }, [keeper, form]);

  return async function mayLeave() {
    const written = form.state.get();
    if ((await keeper.saveDraftNow(toKeep(form, written), { full: true })) !== false) return true;
    const isGivenUp = await askToDropTexts();
    if (isGivenUp) givenUp.current = written;
    return isGivenUp;
  };
}

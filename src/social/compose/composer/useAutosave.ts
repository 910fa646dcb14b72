import { useEffect } from 'react';

import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { useDebounce } from '@/lib/useDebounce';
import { useOnChange } from '@/lib/useOnChange';
import { useAppState } from '@/platform/appState';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostFields } from '@/social/compose/form/PostFields';
import type { PostForm } from '@/social/compose/form/usePostForm';
import { toast } from '@/ui/toast';

import type { DraftKeeper } from './createDraftKeeper';

const AUTOSAVE_PAUSE_MS = 1000;

/** Saves the post after a pause in editing, when the app goes behind, and on leaving. */
export function useAutosave(keeper: DraftKeeper, form: PostForm, fields: PostFields) {
  const isBehind = useAppState() === 'background';

  useDebounce(() => void keeper.saveDraftNow(fields, { full: isBehind }), AUTOSAVE_PAUSE_MS, [fields]);
  useOnChange(isBehind, () => isBehind && keeper.saveDraftNow(fields, { full: true }));

  useEffect(() => {
    const isSameMember = watchAccount();
    async function saveOnLeaving() {
      const isSaved = await keeper.saveDraftNow(form.state.get(), { full: true });
      if (isSaved && isSameMember()) toast.show(getPack(composeStrings).pdSaved);
    }
    return () => {
      void saveOnLeaving();
      form.state.subscribe((late) => void keeper.saveLate(late));
    };
  }, [keeper, form]);
}

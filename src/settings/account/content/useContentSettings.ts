import { useEffect, useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { getPack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import {
  type ContentSettings,
  DEFAULT_CONTENT_SETTINGS,
  getContentSettings,
  saveContentSettings,
  settingsError,
} from '@/social/compose/contentSettingsApi';
import { toast } from '@/ui/toast';

import { contentPatch } from './contentPatch';
import { contentStrings } from './contentStrings';

interface Options {
  alwaysSent: readonly (keyof ContentSettings)[];
  savedText: string;
  failedText: string;
}

export type ContentForm = ReturnType<typeof useContentSettings>;

export function useContentSettings({ alwaysSent, savedText, failedText }: Options) {
  const user = useCurrentUser();
  const leave = useLeaveScreen();
  const { data: stored, status, error } = useLoad(['content-settings'], getContentSettings);
  const [edits, setEdits] = useState<Partial<ContentSettings>>({});
  const values = { ...(stored ?? DEFAULT_CONTENT_SETTINGS), ...edits };
  const patch = contentPatch(stored, edits, alwaysSent);

  useEffect(() => {
    if (error) toast.show(settingsError(error, getPack(contentStrings).settingsLoadFailed));
  }, [error]);

  const { submit: save, busy: isSaving } = useSubmit(
    async () => {
      if (!patch) return;
      const saved = await saveContentSettings(patch);
      if (user) await mergeIntoUser(user.id, saved);
      toast.show(savedText);
      leave();
    },
    (failure) => toast.show(settingsError(failure, failedText)),
  );

  function choiceOf<Field extends keyof ContentSettings>(field: Field) {
    const onChange = (value: ContentSettings[Field]) => setEdits((now) => ({ ...now, [field]: value }));
    return { value: values[field], onChange };
  }

  return { values, choiceOf, isLoading: status === 'loading', canSave: patch !== undefined, isSaving, save };
}

/** A field's choice in the form that a row's switch takes. */
export const asToggle = ({ value, onChange }: { value: boolean; onChange: (value: boolean) => void }) => ({
  value,
  onValueChange: onChange,
});

import { isEqual, pick } from 'es-toolkit';
import { useEffect } from 'react';

import { answerOr } from '@/core/sending/answerOr';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { getPack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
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
  const { data: stored, status, failure } = useLoad(['content-settings'], () => getContentSettings());
  const what = ['content settings', ...alwaysSent];
  const held = stored ?? DEFAULT_CONTENT_SETTINGS;
  const [edits, setEdits] = useTyped<Partial<ContentSettings>>(what, {}, '', held);
  const values = { ...held, ...edits };

  // A bad line fails in many ways, and the next try comes within seconds. The member reads it once.
  const problem = failure ? settingsError(failure, getPack(contentStrings).settingsLoadFailed) : undefined;
  useEffect(() => {
    if (problem) toast.show(problem);
  }, [problem]);

  const saving = useSubmit(
    async (patch: Partial<ContentSettings> | undefined) => {
      if (!patch) return false;
      // Another phone may have changed the others since. Unread, they stay out of it.
      const newest = stored && (await getContentSettings(stored).catch(() => undefined));
      const sent = { ...(newest && pick(newest, alwaysSent)), ...patch };
      const saved = await answerOr(saveContentSettings(sent), async () => {
        const held = await getContentSettings();
        return isEqual({ ...held, ...sent }, held) ? held : undefined;
      });
      if (user) await mergeIntoUser(user.id, saved);
      toast.show(savedText);
      return true;
    },
    { what, onError: (error) => toast.show(settingsError(error, failedText)), onDone: goBack },
  );
  // A save that failed may have arrived. Whoever then changes their mind must be able to save that.
  const patch = contentPatch(saving.error ? undefined : stored, edits);

  function choiceOf<Field extends keyof ContentSettings>(field: Field) {
    const onChange = (value: ContentSettings[Field]) => setEdits((now) => ({ ...now, [field]: value }));
    return { value: values[field], onChange };
  }

  return {
    values,
    choiceOf,
    isLoading: status === 'loading',
    canSave: patch !== undefined,
    save: () => saving.submit(patch),
    saving,
  };
}

/** A field's choice in the form that a row's switch takes. */
export const asToggle = ({ value, onChange }: { value: boolean; onChange: (value: boolean) => void }) => ({
  value,
  onValueChange: onChange,
});

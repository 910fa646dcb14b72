import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useStrings } from '@/i18n/useStrings';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import type { ProfilePage } from './useProfilePage';

const RULES_CHANGED = 'CIN_TERMS_VERSION';

/** Switches the own profile on and off, and has the member accept the rules: at first, and whenever they change. */
export function useActivation({ terms, reload }: ProfilePage, { active }: CorvInProfile) {
  const strings = useCorvInStrings();
  const { cancel } = useStrings();
  const [isActivating, setActivating] = useState(false);
  const [isPutOff, setPutOff] = useState(false);
  // Terms that could not be read are no reason to block anybody.
  const isOutdated = active && terms.data?.accepted === false && !isPutOff;

  const { submit, busy } = useSubmit(
    async (work: () => Promise<unknown>) => {
      await work();
      await reload();
    },
    (error) => {
      toast.show(corvinErrorText(strings, error), toast.LONG);
      // The rules may have changed, or the work may have been done all the same.
      void reload();
    },
  );

  async function activateWithTerms() {
    await CorvIn.activate(true).catch((error: unknown) => {
      // It may have been done all the same, and others would see a profile that reads as switched off.
      void reload();
      throw error;
    });
    terms.update((now) => ({ ...now, accepted: true }));
    setActivating(false);
    await reload();
  }

  async function acceptAgain() {
    try {
      const version = terms.data?.version || (await CorvIn.terms()).version;
      const accepted = await CorvIn.acceptTerms(version);
      terms.update(() => ({ accepted: true, version: accepted ?? version }));
    } catch (error) {
      // They have changed once more: the next try sends the version that is read now.
      if (readFailure(error).code === RULES_CHANGED) void terms.reload();
      throw error;
    }
  }

  return {
    busy,
    activate: () => (terms.data?.accepted ? submit(() => CorvIn.activate()) : setActivating(true)),
    deactivate: () =>
      submit(async () => {
        const isSure = await confirmAlert({
          title: strings.deactivate,
          message: strings.deactivateAsk,
          confirmText: strings.deactivate,
          cancelText: cancel,
          destructive: true,
        });
        if (isSure) await CorvIn.deactivate();
      }),
    terms: {
      visible: isActivating || isOutdated,
      blocking: isOutdated,
      onAccept: isOutdated ? acceptAgain : activateWithTerms,
      onClose: () => (isOutdated ? setPutOff(true) : setActivating(false)),
    },
  };
}

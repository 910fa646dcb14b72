/*
 * Drives the safety sheet: it keeps the current step and makes the block and report calls for one
 * target. The step components share the object it returns, reading the target from it and moving
 * on through `setMode`.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { blockUser, reportTarget, unblockUser } from './safetyApi';
import { safetyStrings } from './safetyStrings';
import { displayNameOf, type SafetyTarget } from './SafetyTarget';

type SafetyMode = 'menu' | 'report' | 'confirmBlock' | 'done';

export interface SafetyCallbacks {
  onClose: () => void;
  onBlockChange?: (isBlocked: boolean) => void;
}

export type SafetyFlow = ReturnType<typeof useSafetyFlow>;

export const reportOf = ({ kind, id }: SafetyTarget) => ['report', kind, id];

/** The sheet's step and its calls, one at a time. A failure leaves the step as it was. */
export function useSafetyFlow(target: SafetyTarget, { onClose, onBlockChange }: SafetyCallbacks) {
  const common = useStrings();
  const strings = usePack(safetyStrings);
  const [mode, setMode] = useState<SafetyMode>('menu');
  // Covers blocking and unblocking. The report has its own `useSubmit` below, and so its own busy
  // flag.
  const { submit, busy } = useSubmit(
    (call: () => Promise<void>) => call(),
    () => toast.show(common.chatSettingFailed),
  );

  const setBlocked = (isBlocked: boolean) =>
    submit(async () => {
      // The id goes to the member endpoints whatever the target's kind, so offer this for users
      // only, as the menu does.
      await (isBlocked ? blockUser : unblockUser)(target.id);
      // Reached only when the call succeeded; a throw skips the callback, the toast and the
      // closing.
      onBlockChange?.(isBlocked);
      toast.show(
        `${displayNameOf(target)} ${isBlocked ? strings.safetyBlockedToast : strings.safetyUnblockedToast}`,
      );
      onClose();
    });

  const report = useSubmit((code: string, details: string) => reportTarget(target, code, details), {
    what: reportOf(target),
    mayRepeat,
    onError: (error) => toast.show(outcomeText(error, common.chatSettingFailed)),
    onDone: () => setMode('done'),
  });

  return { target, mode, setMode, busy, setBlocked, report, close: onClose };
}

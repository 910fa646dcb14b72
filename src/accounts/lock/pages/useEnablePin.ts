/*
 * Runs the PIN page through its stages. A new PIN is typed under `init`, travels to `confirm` in
 * the route's `pinChoose` and is saved only if the second entry equals it. A stored PIN is checked
 * under `validate`, without a button. Both ways end in `unlockApp`.
 */
import { useState } from 'react';

import { lockStrings } from '@/accounts/lock/lockStrings';
import { isCompletePin } from '@/accounts/lock/pad/pinEntry';
import { saveNewPin } from '@/accounts/lock/saveNewPin';
import { track } from '@/config/analytics/track';
import { getSecurityPin } from '@/core/storage/appLock';
import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { push, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toast } from '@/ui/toast';

import { leaveForBiometricPage, unlockApp } from './lockPageExits';

async function validatePin(typed: string) {
  const pin = await getSecurityPin();
  // An unreadable PIN is no mismatch, so it is neither tracked nor reported as one.
  if (pin === undefined) return toast.show(getPack(lockStrings).lockUnreadable, toast.LONG);

  track(typed === pin ? 'ENABLE_PIN_VALIDATE_SUCCESS' : 'ENABLE_PIN_VALIDATE_FAIL');
  if (typed === pin) unlockApp();
  else toast.show("PIN doesn't match.");
}

export function useEnablePin() {
  const { type, biometryType, pinChoose } = useRouteParams(screens.EnablePin);
  const [digits, setDigits] = useState('');
  const isChoosing = type === 'init' || type === 'confirm';

  function onEnterPin(typed: string) {
    setDigits(typed);
    // Passes `typed` on, since `digits` still holds the previous value during this call.
    if (type === 'validate' && isCompletePin(typed)) void validatePin(typed);
  }

  function takeFirstEntry() {
    if (!isCompletePin(digits)) return toast.show('Type 4 digits.');
    track('ENABLE_PIN_INIT_NEXT');
    replace(screens.EnablePin, { type: 'confirm', biometryType, pinChoose: digits });
  }

  async function takeSecondEntry() {
    if (digits === pinChoose) {
      track('ENABLE_PIN_CONFIRM_SUCCESS');
      // A failed save keeps the member here; `saveNewPin` has already told them.
      if (await saveNewPin(digits)) unlockApp();
    } else {
      track('ENABLE_PIN_CONFIRM_FAIL');
      // Empties this page's own entry, then starts again from the first one, with `isVerifyFail`
      // to explain why.
      setDigits('');
      push(screens.EnablePin, { type: 'init', biometryType, isVerifyFail: true });
    }
  }

  // Clears the pad while choosing, otherwise goes back to the biometric check.
  const left = useSubmit(() => (isChoosing ? setDigits('') : leaveForBiometricPage(biometryType)));
  const right = useSubmit(() => {
    if (!isChoosing) return setDigits('');
    return type === 'init' ? takeFirstEntry() : takeSecondEntry();
  });

  return { digits, isChoosing, onEnterPin, onClearAll: left.submit, onActionRight: right.submit };
}

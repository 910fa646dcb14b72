/*
 * Drives an unlock screen: it prompts for biometrics on mount and turns to PIN entry when the
 * prompt answers null. A prompt that answers false changes no state, so the screen can call
 * `askBiometrics` again.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { promptBiometric } from '@/accounts/lock/promptBiometric';
import { getSecurityPin } from '@/core/storage/appLock';
import { typedDigits } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';

const MIN_PIN_LENGTH = 4;

/** Asks for biometrics at once, and for the app PIN on a phone that cannot. */
export function useUnlock(prompt: string, onUnlock: () => void) {
  const [asksPin, setAsksPin] = useState(false);
  const [digits, setDigits] = useState('');
  const [isWrong, setWrong] = useState(false);

  const { submit: askBiometrics } = useSubmit(async () => {
    const passed = await promptBiometric(prompt);
    if (passed) onUnlock();
    else if (passed === null) setAsksPin(true);
  });

  const askOnce = useEffectEvent(askBiometrics);
  // The effect event lets this run once on mount and still call the latest `onUnlock`.
  useEffect(() => askOnce(), []);

  async function typePin(text: string) {
    const typed = typedDigits(text);
    setDigits(typed);
    setWrong(false);
    if (typed.length < MIN_PIN_LENGTH) return;

    // A mismatch is reported only at the PIN's full length. With 123456 set, 12345 stays silent,
    // while 123450 shows the error and empties the field.
    const pin = await getSecurityPin();
    if (typed === pin) onUnlock();
    else if (typed.length >= (pin?.length ?? 0)) {
      setWrong(true);
      setDigits('');
    }
  }

  return { asksPin, digits, isWrong, askBiometrics, typePin };
}

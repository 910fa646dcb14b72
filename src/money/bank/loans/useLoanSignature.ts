/*
 * Runs the signing of a loan offer: it keeps the consent and the PIN, establishes that the member
 * is present, and then sends the acceptance through usePayment. A press on sign leads to confirm,
 * which tries biometrics first and the PIN on later presses. Refusals and success go to onMessage,
 * and success or too many wrong PINs also close the panel.
 */
import { useRef, useState } from 'react';

import { promptBiometric } from '@/accounts/lock/promptBiometric';
import { usePayment } from '@/core/payment/usePayment';
import { getSecurityPin } from '@/core/storage/appLock';
import { usePack } from '@/i18n/usePack';
import { Banking } from '@/money/balance/client/Banking';
import type { LoanOffer } from '@/money/balance/client/Loan';
import { errText } from '@/money/bank/kit/errText';
import { useT } from '@/money/bank/kit/useT';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { formStrings } from '@/ui/screen/formStrings';

import type { LoanMessage } from './Loans';

/**
 * Enforced by the button in LoanOfferPanel, not by checkPin.
 */
export const MIN_PIN_LENGTH = 4;
export const MAX_PIN_LENGTH = 8;
const MAX_MISSES = 3;

interface Signing {
  id: string;
  offer: LoanOffer;
  onMessage: (message: LoanMessage | undefined) => void;
  onClose: () => void;
}

/** Signs with a finger or a face, or else with the PIN that unlocks the app. */
export function useLoanSignature({ id, offer, onMessage, onClose }: Signing) {
  const t = useT();
  const { maybeSent } = usePack(formStrings);
  const [consent, setConsent] = useState(false);
  const [asksPin, setAsksPin] = useState(false);
  const [pin, setPin] = useState('');
  // A ref, as the count is never shown and must survive renders. It lasts as long as the signature
  // stays mounted.
  const misses = useRef(0);
  const refuse = (text: string) => onMessage({ ok: false, text });

  async function checkPin(): Promise<boolean> {
    const stored = await getSecurityPin();
    // Undefined means that the PIN could not be read, which is told apart from an empty one, where
    // none has been set.
    if (stored === undefined) {
      refuse(t('bkLoanPinUnreadable'));
      return false;
    }
    if (!stored) {
      const wantsPin = await confirmAlert({
        title: t('bkLoanNoPin'),
        message: t('bkLoanNoPinText'),
        confirmText: t('bkLoanSetPin'),
        cancelText: t('bqCancel'),
      });
      // Either answer ends this attempt; after setting a PIN the member presses sign again.
      if (wantsPin) navigate(screens.EnablePin, { type: 'init' });
      return false;
    }
    if (stored === pin) return true;
    misses.current += 1;
    setPin('');
    refuse(t('bkLoanWrongPin'));
    // The first and second miss leave the field open and emptied; the third closes the signature,
    // with the wrong PIN message still showing.
    if (misses.current >= MAX_MISSES) onClose();
    return false;
  }

  async function confirm(): Promise<boolean> {
    // Clears the notice of an earlier attempt, so that it isn't taken for the result of this one.
    onMessage(undefined);
    if (asksPin) return checkPin();
    // Only an exact true counts as passed; any other result leads to the PIN.
    const passed = (await promptBiometric(t('bkLoanSignPrompt'))) === true;
    // This attempt still ends with false, since no PIN has been typed yet. The next press finds
    // asksPin set and goes to checkPin.
    setAsksPin(!passed);
    return passed;
  }

  const { pay, busy } = usePayment({
    what: ['loan-signature', id],
    terms: offer.hash,
    confirm,
    // The hash names the very offer shown, and also serves as the terms of the payment.
    send: () => Banking.acceptLoan(id, offer.hash),
    toldAs: { done: t('bkLoanSignedOk'), refused: t('bqE_GENERIC'), unknown: maybeSent },
    onDone() {
      onMessage({ ok: true, text: t('bkLoanSignedOk') });
      onClose();
    },
    onRefused: (error) => refuse(errText(t, error)),
  });

  return { consent, setConsent, pin, setPin, asksPin, sign: pay, busy };
}

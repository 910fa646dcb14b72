/*
 * Sends a code to the account's present address and keeps what the member types of it. A
 * successful send records the address and starts a countdown of 60 seconds. A refusal for too many
 * requests counts down from the server's own figure instead, and other failures show a toast
 * without touching the state.
 */
import { useState } from 'react';

import { useSecondsUntil } from '@/accounts/signIn/inbox/useSecondsUntil';
import { Fennik } from '@/core/api/Fennik';
import { readFailure } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import { typedDigits } from '@/lib/amount';
import { readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { credentialStrings } from './credentialStrings';

const RESEND_SECONDS = 60;
const CODE_LENGTH = 6;

export type CurrentEmailCode = ReturnType<typeof useCurrentEmailCode>;

/** The code that proves the present address. */
export function useCurrentEmailCode(currentEmail: string) {
  const strings = usePack(credentialStrings);
  const [sentTo, setSentTo] = useState<string>();
  const [code, setCode] = useState('');
  const { secondsLeft, countTo } = useSecondsUntil(undefined);
  // The deadline is built from the server's clock and not the phone's, which may be wrong: 60
  // seconds become 60,000 ms added to serverNow().
  const waitFor = (seconds: number) => countTo(new Date(serverNow() + seconds * 1000).toISOString());

  const { submit: onSendCurrentCode, busy } = useSubmit(
    async () => {
      const answer = await Fennik.sendChangeEmailCurrentCode();
      // An answer that names no address falls back to the one passed in, so sentTo is set after
      // any send that succeeds.
      const address = readText(readRecord(unwrapData(answer)).sentTo) ?? currentEmail;
      setSentTo(address);
      waitFor(RESEND_SECONDS);
      toast.show(`${strings.ceCodeSentTo} ${address}`);
    },
    (error) => {
      const failure = readFailure(error);
      if (failure.code !== 'TOO_MANY_REQUESTS') return toast.show(strings.ceSendCodeFailed);
      const retryAfter = readNumber(readRecord(failure.body.args).retryAfter) ?? 0;
      waitFor(retryAfter);
      // The last one has been mailed: its answer was lost, or the member had left to look for it.
      setSentTo((address) => address ?? currentEmail);
      toast.show(`${strings.ceTooMany} ${retryAfter || RESEND_SECONDS}s`);
    },
  );

  // The cut comes after typedDigits, so that whatever it removes takes up none of the six places.
  const typeCode = (text: string) => setCode(typedDigits(text).slice(0, CODE_LENGTH));
  return { code, typeCode, sentTo, secondsLeft, isSending: busy, onSendCurrentCode };
}

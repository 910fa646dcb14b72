/*
 * Holds the fields of the sign-up form and runs its submit. Consent is checked first, then the
 * email; after that the invite code is stored and the link requested. What sendLink returns
 * becomes the parameters of the inbox route, and a thrown error goes to reportFailure.
 */
import { useState } from 'react';

import { requestMagicLink } from '@/accounts/magicLink/requestMagicLink';
import { handleError } from '@/accounts/session/handleError';
import { track } from '@/config/analytics/track';
import { readFailure } from '@/core/http/readFailure';
import { getStrings } from '@/i18n/useStrings';
import { regexExp } from '@/lib/regexExp';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { syncInviteCode } from './inviteCode';
import { useInviteText } from './useInviteText';

/**
 * Tells an empty field from a wrong address, in the event and the toast alike. It expects trimmed
 * text: a lone space would otherwise count as a wrong address.
 */
function checkValidation(email: string): boolean {
  if (regexExp.email.test(email)) {
    track('SIGNUP_VALIDATION_SUCCESS');
    return true;
  }
  track(email ? 'SIGNUP_EMAIL_NOT_VALID_ON_VALIDATION' : 'SIGNUP_EMAIL_EMPTY_ON_VALIDATION');
  toast.show(getStrings()[email ? 'entryEmailLooksWrong' : 'entryEnterYourEmail']);
  return false;
}

async function sendLink(email: string, inviteText: string) {
  // Stored before the request goes out, so that the pending code is kept even if sending fails.
  const ref = (await syncInviteCode(inviteText)) ?? undefined;
  if (ref) track('SIGNUP_REF_CODE_ATTACHED', { codeLen: ref.length });

  const { resendAvailableAt } = await requestMagicLink({ email, ref });
  track('SIGNUP_MAGIC_LINK_SENT', { email });
  return { email, resendAvailableAt, ref };
}

function reportFailure(error: unknown) {
  const failure = readFailure(error);
  track('SIGNUP_MAGIC_LINK_SEND_FAILED', { error: failure.message });
  // An error named in the response body goes to the shared handler; a failure without one gets the
  // general toast.
  if (failure.body.error) handleError(failure);
  else toast.show(getStrings().entryCouldNotSend);
}

export function useSignupForm() {
  const [email, setEmail] = useState('');
  const [inviteText, setInviteText] = useInviteText();
  const [acceptsTerms, setAcceptsTerms] = useState(false);

  const sending = useSubmit(
    async () => {
      track('SIGNUP_MAGIC_LINK_BUTTON_CLICK');
      if (!acceptsTerms) toast.show(getStrings().entryAcceptTerms, toast.LONG);
      // The chain stops at the first false, so one press shows one complaint: without consent, the
      // email is not even checked. The invite is stored only when both checks pass.
      return acceptsTerms && checkValidation(email.trim()) && sendLink(email.trim(), inviteText);
    },
    { isStep: true, onError: reportFailure, onDone: (link) => navigate(screens.checkInbox, link) },
  );

  return { email, setEmail, inviteText, setInviteText, acceptsTerms, setAcceptsTerms, sending };
}

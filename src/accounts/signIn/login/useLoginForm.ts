/*
 * Holds the login form's entries and decides what a submit does. The typed address picks one of
 * two ways: the review address signs in with a password, any other is sent a magic link. Both
 * answer through their return value: `false` means that there is nothing to navigate to, while an
 * object becomes the route params of the inbox screen.
 */
import { useState } from 'react';

import { requestMagicLink } from '@/accounts/magicLink/requestMagicLink';
import { getAddAccountEmail } from '@/accounts/saved/addAccountMode';
import { loginAction } from '@/accounts/session/passwordActions';
import { reportLinkNotSent } from '@/accounts/signIn/form/reportLinkNotSent';
import { DoSecurityFlow } from '@/accounts/signIn/providers/afterSignIn';
import { track } from '@/config/analytics/track';
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import { store } from '@/core/store/store';
import { env } from '@/env';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { isReviewAddress } from './isReviewAddress';

async function sendLink(email: string) {
  track('SIGNIN_MAGIC_LINK_BUTTON_CLICK');
  // The caller has trimmed the address, so one made of spaces alone ends here too, without a
  // request.
  if (!email) {
    track('SIGNIN_EMAIL_EMPTY_ON_VALIDATION');
    toast.show(getStrings().entryEnterEmail);
    return false;
  }

  const ref = (await getPendingRefCode()) ?? undefined;
  const { resendAvailableAt } = await requestMagicLink({ email, ref });
  track('SIGNIN_MAGIC_LINK_SENT', { email });
  // `ref` goes along so that the inbox screen can fall back on it when a resend finds no pending
  // code.
  return { email, resendAvailableAt, ref };
}

async function signInForReview(email: string, password: string): Promise<false> {
  track('SIGNIN_DEMO_LOGIN_BUTTON_CLICK');
  if (!password) {
    toast.show(getStrings().entryEnterPassword);
    return false;
  }

  await store.dispatch(
    loginAction({ email, password }, () => {
      track('SIGNIN_DEMO_LOGIN_SUCCESS');
      DoSecurityFlow();
    }),
  );
  // It moves on by itself.
  return false;
}

export function useLoginForm() {
  // Prefilled when the account being added has a known address, empty otherwise.
  const [email, setEmail] = useState(() => getAddAccountEmail() ?? '');
  const [password, setPassword] = useState('');
  // Worked out again at each render, so the form switches ways as the address is typed.
  const isReview = isReviewAddress(email, env.reviewSignInEmail);

  const sending = useSubmit(
    () => (isReview ? signInForReview(email.trim(), password.trim()) : sendLink(email.trim())),
    {
      isStep: true,
      onError: (error) => reportLinkNotSent('SIGNIN_MAGIC_LINK_SEND_FAILED', error),
      onDone: (link) => navigate(screens.checkInbox, link),
    },
  );

  return { email, setEmail, password, setPassword, isReview, sending };
}

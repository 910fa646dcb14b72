/*
 * Takes an email address, asks for a password reset and moves on to the verification screen. A
 * submit runs `requestCode`, which returns either `false`, to stay here, or the address as route
 * params for the next screen. Success is known only from the callback handed to `forgotPassword`.
 */
import { useState } from 'react';

import { forgotPassword } from '@/accounts/session/passwordActions';
import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { EmailField } from '@/accounts/signIn/form/EmailField';
import { ScreenLoader } from '@/components/ScreenLoader';
import { track } from '@/config/analytics/track';
import { useTrackView } from '@/config/analytics/useTrackView';
import { store } from '@/core/store/store';
import { useSubmit } from '@/lib/useSubmit';
import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { toast } from '@/ui/toast';

async function requestCode(typed: string) {
  track('FORGOT_PASSWORD_CONFIRM_BUTTON_CLICKED');
  if (!typed) {
    track('FORGOT_PASSWORD_EMAIL_EMPTY_ON_VALIDATION');
    toast.show('Please enter your email.');
    return false;
  }

  const email = typed.trim();
  // TypeScript would still treat a plain `let` set inside the callback as `false` at the return
  // below; a property keeps the type boolean.
  const outcome = { isSent: false };
  await store.dispatch(
    forgotPassword({ email }, () => {
      track('FORGOT_PASSWORD_SUCCESS_NAVIGATE_OTP_VERIFICATION_SCREEN');
      outcome.isSent = true;
      toast.show('We just sent you a reset link.');
    }),
  );
  // Stays `false` when the callback has not run by the time the dispatch is over, and then nothing
  // navigates.
  return outcome.isSent && { email };
}

function backToSignIn() {
  track('FORGOT_PASSWORD_NAVIGATE_TO_LOGIN');
  // With no history to go back to, login is opened directly.
  if (canGoBack()) goBack();
  else navigate(screens.login);
}

/** Also the first step of recovering a forgotten PIN. */
export function ForgotPassword() {
  const [email, setEmail] = useState('');
  // Passes the address as typed; `requestCode` trims it, so the next screen receives the trimmed
  // one.
  const sending = useSubmit(() => requestCode(email), {
    onDone: (account) => navigate(screens.otpVerification, account),
  });
  useTrackView('FORGOT_PASSWORD_INIT');

  return (
    <>
      <AuthScaffold
        sending={sending}
        tag="RESET"
        headline="FORGOT PASSWORD"
        subhead="Enter the email tied to your account. We'll send a link to reset it."
      >
        <EmailField label="Email" value={email} onChangeText={setEmail} onSubmit={sending.submit} />
        <BrandPrimaryButton title="SEND RESET LINK" onPress={sending.submit} />
        <CaptionAction caption="REMEMBER IT? " action="LOG IN" onPress={backToSignIn} />
      </AuthScaffold>
      <ScreenLoader screen={screens.login} />
    </>
  );
}

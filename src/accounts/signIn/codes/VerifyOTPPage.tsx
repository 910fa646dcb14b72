/*
 * Confirms a new member's address with a six-digit code, and can have another code sent. The two
 * actions fail in different ways. Verifying goes through the store and gets its failure back as a
 * value, which it turns into an alert itself, while resending lets the error escape to the handler
 * given to useSubmit. Success installs no session here: it ends in an alert whose button leads to
 * signing in.
 */
import { useState } from 'react';

import { requestWithLoader } from '@/accounts/session/requestWithLoader';
import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { ScreenLoader } from '@/components/ScreenLoader';
import { track } from '@/config/analytics/track';
import { useTrackView } from '@/config/analytics/useTrackView';
import { Auth } from '@/core/api/Auth';
import { CodedError } from '@/core/http/CodedError';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { resetSignIn } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { showAlert } from '@/platform/alert';
import { okText } from '@/platform/okText';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';

import { alertCodeRefused, requireWholeCode } from './codeChecks';
import { CodeInput } from './CodeInput';
import { codeStrings } from './codeStrings';

const CODE_LENGTH = 6;

async function handleVerifyOtp(email: string, verifyEmailCode: string) {
  track('VERIFY_OTP_VALIDATE_BUTTON_CLICK');
  // Five digits or fewer stop here, after the alert from requireWholeCode, so the service sees
  // whole codes only.
  if (!requireWholeCode(verifyEmailCode, CODE_LENGTH)) return;

  // The loader is keyed by the same screen name as the ScreenLoader rendered below. Change one
  // without the other and the wait no longer shows on this page.
  const { failure } = await store.dispatch(
    requestWithLoader(screens.verifyOTP, () => Auth.verifyEmailByOTP({ email, verifyEmailCode })),
  );
  if (failure) {
    track('VERIFY_OTP_VALIDATE_ERROR', { error: 'api error' });
    const { maybeVerified, oldEmailCode } = getPack(codeStrings);
    const ways = { ifLost: maybeVerified, ifOld: oldEmailCode };
    // The failure came back as a plain result, so it is wrapped as an error for alertCodeRefused.
    // That picks the text: a 429 speaks of too many attempts, a refusal adds oldEmailCode, and a
    // lost answer gives maybeVerified.
    return alertCodeRefused(new CodedError(failure.message, failure), ways);
  }
  track('VERIFY_OTP_VALIDATE_SUCCESS');
  showAlert({
    title: "You're in",
    message: 'Email verified. Sign in to continue.',
    buttons: [{ text: okText.get(), onPress: resetSignIn }],
  });
}

async function handleResend(email: string) {
  track('VERIFY_OTP_RESEND_CLICK');
  // A throw here skips the alert below, so a code is announced as sent only after the request went
  // through.
  await Auth.resendOTP({ email });
  showAlert({ title: 'Code sent', message: `We just sent another 6-digit code to ${email}.` });
}

const alertNotResent = () => showAlert({ title: "Couldn't resend", message: 'Try again in a few seconds.' });

/** The code that proves a new member's e-mail address. */
export function VerifyOTPPage() {
  const { email } = useRouteParams(screens.verifyOTP);
  const [code, setCode] = useState('');
  const verify = useSubmit(() => handleVerifyOtp(email, code));
  // It has a busy state of its own, which disables the resend link without touching the verify
  // button.
  const resend = useSubmit(() => handleResend(email), alertNotResent);
  useTrackView('VERIFY_OTP_PAGE_INIT');

  return (
    <>
      <AuthScaffold
        sending={verify}
        tag="VERIFY"
        headline="VERIFY YOUR EMAIL"
        subhead={`We sent a 6-digit code to ${email}. Drop it in below to finish signing up.`}
      >
        <CodeInput length={CODE_LENGTH} value={code} onChange={setCode} onSubmit={verify.submit} />
        <BrandPrimaryButton title="VERIFY EMAIL" onPress={verify.submit} />
        <CaptionAction
          caption="DIDN'T GET IT? "
          action={resend.busy ? 'SENDING…' : 'RESEND'}
          disabled={resend.busy}
          onPress={resend.submit}
        />
      </AuthScaffold>
      <ScreenLoader screen={screens.verifyOTP} />
    </>
  );
}

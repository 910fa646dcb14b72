/*
 * Trades the four-digit code mailed to an address for a token that allows a new password. The
 * typed code lives in the screen's state, and the keyboard and the button share one submit. A
 * token travels on to the next screen together with the address, while a thrown error ends in an
 * alert chosen by its kind.
 */
import { useState } from 'react';

import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { track } from '@/config/analytics/track';
import { Auth } from '@/core/api/Auth';
import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { showAlert } from '@/platform/alert';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';

import { alertCodeRefused, requireWholeCode } from './codeChecks';
import { CodeInput } from './CodeInput';
import { codeStrings } from './codeStrings';

const CODE_LENGTH = 4;

async function handleVerifyOtp(email: string, otp: string) {
  track('OTP_VERIFICATION_SUBMIT_BUTTON_CLICKED');
  // A short code such as 135 ends here with an alert and no request, though the click above is
  // counted already.
  if (!requireWholeCode(otp, CODE_LENGTH)) return false;

  // A failed request throws and goes to reportFailure. An answer without a token does not throw,
  // so it gets its own alert below.
  const answer = readRecord(unwrapData(await Auth.verifyotp({ email, otp })));
  const resetPasswordToken = readText(answer.resetPasswordToken);
  if (resetPasswordToken) {
    track('OTP_VERIFICATION_SUCCESS_NAVIGATE_TO_RESET_PASSWORD');
    return { resetPasswordToken, email };
  }
  track('OTP_VERIFICATION_FAILED', { message: 'no token' });
  showAlert({ title: "Couldn't verify", message: 'Try requesting a new code from the previous screen.' });
  return false;
}

function reportFailure(error: unknown) {
  track('OTP_VERIFICATION_FAILED', { message: readFailure(error).message || 'api error' });
  const { maybeUsed, oldCode } = getPack(codeStrings);
  alertCodeRefused(error, { ifLost: maybeUsed, ifOld: oldCode });
}

/** The code that proves the right to set a new password. */
export function OtpVerification() {
  const { email } = useRouteParams(screens.otpVerification);
  const [code, setCode] = useState('');
  const verify = useSubmit(() => handleVerifyOtp(email, code), {
    onError: reportFailure,
    // The proof becomes the params of the next route. While another screen lies on top the move
    // waits, and it follows once the member is back here.
    onDone: (proof) => navigate(screens.RESETPASSWORD, proof),
  });

  return (
    <AuthScaffold
      sending={verify}
      tag="VERIFY"
      headline="ENTER CODE"
      subhead={`We sent a 4-digit code to ${email}. Plug it in below.`}
    >
      <CodeInput length={CODE_LENGTH} value={code} onChange={setCode} onSubmit={verify.submit} />
      <BrandPrimaryButton title="VERIFY" loading={verify.busy} onPress={verify.submit} />
      <CaptionAction caption="WRONG EMAIL? " action="GO BACK" onPress={goBack} />
    </AuthScaffold>
  );
}

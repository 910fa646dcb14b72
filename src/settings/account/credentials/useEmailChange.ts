import { useState } from 'react';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { useOwnAddress } from '@/accounts/profile/useOwnAddress';
import { Fennik } from '@/core/api/Fennik';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { getPublicIp } from '@/core/web/getPublicIp';
import { useSubmit } from '@/lib/useSubmit';

import { checkNewEmail } from './credentialChecks';
import { tell, tellEmailFailure, tellEmailOtpFailure } from './credentialToasts';
import { useCurrentEmailCode } from './useCurrentEmailCode';

export function useEmailChange(onChanged: () => void) {
  const user = useCurrentUser();
  const currentEmail = useOwnAddress();
  const currentCode = useCurrentEmailCode(currentEmail);
  const [typedEmail, setTypedEmail] = useState('');
  const [typedAgain, setTypedAgain] = useState('');
  // A keyboard that completes an address puts a blank after it.
  const newEmail = typedEmail.trim();
  const confirmation = typedAgain.trim();
  const [otpAddress, setOtpAddress] = useState<string>();

  const requestOtp = useSubmit(async () => {
    const problem = checkNewEmail(newEmail, confirmation);
    if (problem) return tell(problem);
    if (!currentCode.code) return tell('ceEnterCurrentCode');
    await Fennik.changeEmail({ email: newEmail, currentEmailCode: currentCode.code });
    setOtpAddress(newEmail);
  }, tellEmailOtpFailure);

  const onEditEmail = useSubmit(async (otp: string) => {
    const ip = await getPublicIp();
    const problem = checkNewEmail(newEmail, confirmation);
    if (problem) return tell(problem);
    if (!otp) return tell('otpRequired');
    await Fennik.editEmail({ currentEmail, newEmail, otp, ip }).catch(async (error: unknown) => {
      // When only the answer was lost, the used code would be refused from now on.
      const me = await fetchOwnUser().catch(() => undefined);
      if (me?.email?.toLowerCase() !== newEmail.toLowerCase()) throw error;
    });
    // Whatever mails or signs in from now on takes the new one, also when the member does not sign in again.
    if (user) await mergeIntoUser(user.id, { email: newEmail });
    onChanged();
  }, tellEmailFailure);

  function typeNewEmail(text: string) {
    setTypedEmail(text);
    setOtpAddress(undefined);
  }

  // An OTP proves only the address that it went to, which may have been edited while it was on its way.
  const otpSentTo = otpAddress === newEmail ? otpAddress : undefined;
  return {
    currentEmail,
    currentCode,
    typedEmail,
    typeNewEmail,
    typedAgain,
    setTypedAgain,
    otpSentTo,
    requestOtp,
    onEditEmail,
  };
}

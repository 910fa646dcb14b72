/*
 * Changes the password in two steps: requestOtp checks the typed passwords and has a code sent,
 * then updatePassword checks them again and sends the change with that code. A change that got no
 * answer is settled by a login with the new password. What a failed try leaves behind in a ref
 * decides which error the next try reports.
 */
import { useRef, useState } from 'react';

import { useOwnAddress } from '@/accounts/profile/useOwnAddress';
import { Auth } from '@/core/api/Auth';
import { Fennik } from '@/core/api/Fennik';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { useSubmit } from '@/lib/useSubmit';

import { checkPasswords, type Passwords } from './credentialChecks';
import { tell, tellPasswordFailure } from './credentialToasts';

export function usePasswordChange(onChanged: () => void) {
  const email = useOwnAddress();
  const [passwords, setPasswords] = useState<Passwords>({ current: '', next: '', confirmation: '' });
  const [otpSentTo, setOtpSentTo] = useState<string>();

  // The last try that failed without being refused. A ref will do, since nothing on the screen
  // shows it.
  const unanswered = useRef<{ otp: string; error: unknown }>(undefined);

  const requestOtp = useSubmit(
    async () => {
      const problem = checkPasswords(passwords, 'otp');
      if (problem) return tell(problem);
      await Fennik.changePassword({ email });
      setOtpSentTo(email);
    },
    () => tell('pwOtpFailed'),
  );

  const updatePassword = useSubmit(async (otp: string) => {
    const problem = checkPasswords(passwords, 'change');
    if (problem) return tell(problem);
    if (!otp) return tell('otpRequired');
    // The login below takes this same trimmed text. With a blank left on, it could fail for a
    // password that did change.
    const newPassword = passwords.next.trim();
    const change = Fennik.editPassword({ currentPassword: passwords.current.trim(), newPassword, otp });
    // Only a sign-in tells whether the password holds that got no answer.
    await answerOr(change, () => Auth.login({ email, password: newPassword })).catch((error: unknown) => {
      // Read before the next statement replaces it. Say a try with 123456 gets lost: its error is
      // stored. A second try with 123456 that is refused as INVALID_OTP throws that stored error
      // and clears the ref, so a third one reports INVALID_OTP itself.
      const { current: first } = unanswered;
      // Said once: the code may as well have been wrong from the start.
      unanswered.current = isRefusal(error) ? undefined : { otp, error };
      // The first try may have used the code up, so that the password has changed.
      throw first?.otp === otp && readFailure(error).code === 'INVALID_OTP' ? first.error : error;
    });
    onChanged();
  }, tellPasswordFailure);

  const fieldOf = (field: keyof Passwords) => ({
    value: passwords[field],
    // The updater form keeps the other fields as they are now, also when two of them change before
    // the next render.
    onChangeText: (text: string) => setPasswords((now) => ({ ...now, [field]: text })),
  });

  return { fieldOf, otpSentTo, requestOtp, updatePassword };
}

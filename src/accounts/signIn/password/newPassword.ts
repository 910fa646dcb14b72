import { recoverLock } from '@/accounts/lock/recoverLock';
import { Auth } from '@/core/api/Auth';
import { answerOr } from '@/core/sending/answerOr';

const MIN_PASSWORD_LENGTH = 6;

/** What is wrong with the two entries, if anything. */
export function newPasswordProblem(password: string, confirmation: string): string | undefined {
  if (!password || !confirmation) return 'Fill in both fields.';
  if (password.length < MIN_PASSWORD_LENGTH) return 'Password must be at least 6 characters.';
  return password === confirmation ? undefined : "Those passwords don't match.";
}

export async function saveNewPassword({
  email,
  ...reset
}: {
  email: string;
  newPassword: string;
  resetPasswordToken: string;
}) {
  // Only a sign-in tells whether the password holds that got no answer.
  await answerOr(Auth.resetpassword(reset), () => Auth.login({ email, password: reset.newPassword }));
  await recoverLock(email);
}

import { Auth } from '@/core/api/Auth';
import { removeAppLock } from '@/core/storage/appLock';
import { getUser } from '@/core/storage/storedUser';
import { store } from '@/core/store/store';

const MIN_PASSWORD_LENGTH = 6;

/** What is wrong with the two entries, if anything. */
export function newPasswordProblem(password: string, confirmation: string): string | undefined {
  if (!password || !confirmation) return 'Fill in both fields.';
  if (password.length < MIN_PASSWORD_LENGTH) return 'Password must be at least 6 characters.';
  return password === confirmation ? undefined : "Those passwords don't match.";
}

/** Anybody can reset an account of their own, which must not unlock another member's session. */
async function cleanSecurityVariables(provenEmail: string) {
  const owner = (await getUser()) ?? store.getState().appReducer.user;
  if (!owner || owner.email?.toLowerCase() === provenEmail.toLowerCase()) await removeAppLock();
}

export async function saveNewPassword({
  email,
  ...reset
}: {
  email: string;
  newPassword: string;
  resetPasswordToken: string;
}) {
  await Auth.resetpassword(reset);
  await cleanSecurityVariables(email);
}

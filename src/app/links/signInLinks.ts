import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import { parseMagicLinkTokenFromUrl } from '@/accounts/magicLink/parseMagicLinkTokenFromUrl';
import { isProfileComplete } from '@/accounts/profile/isProfileComplete';
import { magicLinkVerifyAction, zwipostLoginAction } from '@/accounts/session/linkLoginActions';
import { parseZwipostCallbackFromUrl } from '@/accounts/zwipost/parseZwipostCallbackFromUrl';
import { whenBooted } from '@/app/boot/bootState';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { store } from '@/core/store/store';
import { leaveAll } from '@/navigation/inUse';
import { navigate } from '@/navigation/navigate';
import { hasEnteredApp, resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

type SignIn = (done: (succeeded: boolean, refusal?: string) => void) => unknown;

export function signInOfUrl(url: string): SignIn | null {
  const callback = parseZwipostCallbackFromUrl(url);
  if (callback) return (done) => store.dispatch(zwipostLoginAction(callback.code, callback.state, done));

  const token = parseMagicLinkTokenFromUrl(url);
  return token ? (done) => store.dispatch(magicLinkVerifyAction(token, done)) : null;
}

export async function completeSignIn(signIn: SignIn) {
  // The boot routine would route over the result, and on a first start erase the new session.
  await whenBooted();
  // It takes the place of whoever is signed in, with all their screens.
  const stay = hasEnteredApp() ? await leaveAll() : () => {};
  if (!stay) return;
  const { succeeded, refusal } = await new Promise<{ succeeded: boolean; refusal?: string }>((resolve) => {
    signIn((succeeded, refusal) => resolve({ succeeded, refusal }));
  });
  if (!succeeded) {
    stay();
    // A used or expired link says so, and changes nothing for a member who is signed in, also while their profile waits.
    if (!hasEnteredApp() && !peekAuthToken())
      navigate(refusal === 'suspended' ? screens.accountSuspended : screens.login);
    return;
  }

  const finishProfile = () => resetToAuth(screens.completeProfile);
  await enterAppOrLock(isProfileComplete(getCurrentUser()) ? undefined : finishProfile);
}

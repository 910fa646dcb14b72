import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import { isProfileComplete } from '@/accounts/profile/isProfileComplete';
import { store } from '@/core/store/store';
import { push, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

const signedInUser = () => store.getState().appReducer.user;

export async function enterAppOrCompleteProfile() {
  if (isProfileComplete(signedInUser())) await enterAppOrLock();
  else replace(screens.completeProfile);
}

export function DoSecurityFlow() {
  const user = signedInUser();
  // A fresh page: after a PIN recovery, the one underneath still asks for the removed PIN.
  if (isProfileComplete(user)) push(screens.SecurityFlow, { email: user?.email });
  else replace(screens.completeProfile);
}

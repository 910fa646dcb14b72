import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import { isProfileComplete } from '@/accounts/profile/isProfileComplete';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { push, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export async function enterAppOrCompleteProfile() {
  if (isProfileComplete(getCurrentUser())) await enterAppOrLock();
  else replace(screens.completeProfile);
}

export function DoSecurityFlow() {
  const user = getCurrentUser();
  // A fresh page: after a PIN recovery, the one underneath still asks for the removed PIN.
  if (isProfileComplete(user)) push(screens.SecurityFlow, { email: user?.email });
  else replace(screens.completeProfile);
}

import { enterAppOrLock, showLock } from '@/accounts/lock/enterAppOrLock';
import { isProfileComplete } from '@/accounts/profile/isProfileComplete';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export async function enterAppOrCompleteProfile() {
  if (isProfileComplete(getCurrentUser())) await enterAppOrLock();
  else replace(screens.completeProfile);
}

export function DoSecurityFlow() {
  // With nothing below it: the back button must not lead a member who is signed in to the form for it.
  if (isProfileComplete(getCurrentUser())) showLock();
  else replace(screens.completeProfile);
}

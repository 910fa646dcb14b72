import { markLockPassed } from '@/accounts/lock/enterAppOrLock';
import { track } from '@/config/analytics/track';
import { getIsTutorialDisabled } from '@/core/storage/preferences';
import { appLock } from '@/navigation/appLock';
import { isCovering } from '@/navigation/lockState';
import { enterApp, resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

export async function handleCompleteSecurityFlow() {
  // Everything beneath the lock is as the member left it.
  if (isCovering(appLock.get())) return markLockPassed();

  const hasSeenTutorial = (await getIsTutorialDisabled()) === 'disabled';
  markLockPassed();
  if (hasSeenTutorial) {
    track('SECURITY_FLOW_NAVIGATE_HOME');
    enterApp();
  } else {
    track('SECURITY_FLOW_NAVIGATE_TUTORIAL');
    // A reset, so that the back button does not return to a lock that was just passed.
    resetRoot(screens.Tutorial);
  }
}

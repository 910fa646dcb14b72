import { resetData } from '@/core/store/resetData';
import { BUYER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';
import { appLock } from '@/navigation/appLock';
import { isCovering } from '@/navigation/lockState';

import { clearSessionToken } from './sessionTokens';

/**
 * Forgets the member whose session is over. The socket closes when the tokens go, and whoever signs in
 * next has to pass the lock that guards the other saved accounts.
 */
export async function endSession(reason: string) {
  // A lock that lies over the app stays there until its screens are about to go.
  const wasCovered = isCovering(appLock.get());
  if (!wasCovered) appLock.send({ type: 'sessionEnded' });
  await clearSessionToken(reason);
  store.dispatch(resetData());
  store.dispatch(switchMode(BUYER_MODE));
  notifyAccountChange();
  if (wasCovered) appLock.send({ type: 'sessionEnded' });
}

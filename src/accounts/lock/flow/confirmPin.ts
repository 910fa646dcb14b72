/*
 * Settles a PIN entry: a match completes the flow, anything else counts as a miss. If the lock
 * could not be read earlier, it is read again first, and the comparison goes ahead only with a
 * stored PIN in hand. The functions take their values from `flow` when they start, so an update
 * has to precede the call that relies on it.
 */
import { lockStrings } from '@/accounts/lock/lockStrings';
import { saveNewPin } from '@/accounts/lock/saveNewPin';
import { track } from '@/config/analytics/track';
import { setBiometryEnabled } from '@/core/storage/appLock';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { handleCompleteSecurityFlow } from './handleCompleteSecurityFlow';
import { initializeStates } from './initializeStates';
import { readPhoneLock } from './readPhoneLock';
import type { SecurityFlow } from './SecurityFlow';
import { ATTEMPT_LIMIT, withMiss } from './transitions';

function countMiss(flow: SecurityFlow) {
  const { failedAttempts, isFirstTime } = flow.get();
  const attempt = failedAttempts + 1;
  if (attempt < ATTEMPT_LIMIT) {
    toast.showOverLock('Pin not match.');
  } else if (isFirstTime) {
    track('SECURITY_FLOW_MAX_ATTEMPTS_ON_FIRST_TIME_PIN_SECURITY');
    toast.showOverLock('Pin not match, please repeat again.');
  } else {
    // No toast here: `withMiss` moves a returning member to MAX_ATTEMPTS.
    track('SECURITY_FLOW_MAX_ATTEMPTS_ON_PIN_SECURITY');
  }
  // Counted before the update, because `withMiss` sets the third miss back to 0: 2 earlier misses
  // report attempt 3.
  track('SECURITY_FLOW_PIN_AUTHENTICATION_FAIL', { attempt });
  flow.update(withMiss);
}

async function comparePins(flow: SecurityFlow) {
  const { expectedPin, confirmationPin, isFirstTime, isBiometryPending } = flow.get();
  // An empty entry is a miss even if `expectedPin` is empty as well.
  if (!confirmationPin || confirmationPin !== expectedPin) return countMiss(flow);
  // Biometry is switched on only after a new PIN has proved to be stored.
  if (isFirstTime && !(await saveNewPin(confirmationPin))) return;
  if (isBiometryPending) await setBiometryEnabled();

  track('SECURITY_FLOW_PIN_AUTHENTICATION_SUCCESS');
  toast.showOverLock(isFirstTime ? 'Pin was saved successfully.' : 'Welcome!');
  await handleCompleteSecurityFlow();
}

export async function confirmPin(flow: SecurityFlow) {
  if (!flow.get().isLockUnreadable) return comparePins(flow);

  const lock = await readPhoneLock();
  if (!lock) return toast.showOverLock(getPack(lockStrings).lockUnreadable, toast.LONG);
  if (!lock.pin) return initializeStates(flow);
  // Clears the flag too, so the next entry skips the reading.
  flow.merge({ isLockUnreadable: false, expectedPin: lock.pin });
  return comparePins(flow);
}

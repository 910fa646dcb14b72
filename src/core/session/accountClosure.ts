import { isWithin } from '@/lib/isWithin';
import { resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

import { endSession } from './endSession';

/** Every request in flight and the socket tell of the same suspension. */
const SUSPENSION_QUIET_MS = 3000;

let suspendedAt = -Infinity;
let isSuspending = false;
let isDeactivating = false;

export async function showAccountSuspended() {
  if (isSuspending || isWithin(suspendedAt, SUSPENSION_QUIET_MS)) return;
  isSuspending = true;
  try {
    await endSession('USER_DISABLED');
    resetToAuth(screens.accountSuspended);
  } finally {
    isSuspending = false;
    suspendedAt = Date.now();
  }
}

export async function showAccountDeactivated() {
  if (isDeactivating) return;
  isDeactivating = true;
  try {
    await endSession('USER_DEACTIVATED');
    resetToAuth(screens.signup);
  } finally {
    isDeactivating = false;
  }
}

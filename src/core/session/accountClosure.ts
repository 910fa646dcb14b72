import { resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

import { endSession } from './endSession';

/** Every request in flight and the socket tell of the same suspension. */
const SUSPENSION_QUIET_MS = 3000;

let suspensionQuietUntil = 0;
let isDeactivating = false;

export async function showAccountSuspended() {
  if (Date.now() < suspensionQuietUntil) return;
  suspensionQuietUntil = Infinity;
  try {
    await endSession('USER_DISABLED');
    resetToAuth(screens.accountSuspended);
  } finally {
    suspensionQuietUntil = Date.now() + SUSPENSION_QUIET_MS;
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

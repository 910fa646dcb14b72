/*
 * Ends the session of an account that the server has closed, tells the listeners its id, then
 * opens the fitting screen. Flags in the module let repeated reports of one closure pass without
 * effect.
 */
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createEmitter } from '@/lib/createEmitter';
import { isWithin } from '@/lib/isWithin';
import { resetToAuth } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

import { endSession } from './endSession';

/** Every request in flight and the socket tell of the same suspension. */
const SUSPENSION_QUIET_MS = 3000;

let suspendedAt = -Infinity;
let isSuspending = false;
let isDeactivating = false;

const closures = createEmitter<string>();

/** Hears which account the server has closed, once its session is over. */
export const onAccountClosed = closures.subscribe;

async function close(reason: string) {
  // Read first, since `endSession` resets the store.
  const member = getCurrentUser();
  await endSession(reason);
  if (member) closures.emit(member.id);
}

export async function showAccountSuspended() {
  // The flag covers reports during the closing, the time those that come after it.
  if (isSuspending || isWithin(suspendedAt, SUSPENSION_QUIET_MS)) return;
  isSuspending = true;
  try {
    await close('USER_DISABLED');
    resetToAuth(screens.accountSuspended);
  } finally {
    // Also runs after a failure. The quiet time counts from the end, however long the closing
    // took.
    isSuspending = false;
    suspendedAt = Date.now();
  }
}

export async function showAccountDeactivated() {
  if (isDeactivating) return;
  isDeactivating = true;
  try {
    await close('USER_DEACTIVATED');
    resetToAuth(screens.signup);
  } finally {
    isDeactivating = false;
  }
}

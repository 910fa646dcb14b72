/*
 * Sends the wallet address to the server, with up to three tries for failures that may pass. Other
 * refusals are thrown at once, so that callers can tell an address conflict from the rest.
 */
import { delay } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { watchAccount } from '@/lib/accountChange';
import { unwrapData } from '@/lib/read';

const MAX_TRIES = 3;
const BACK_OFF_MS = 600;

/**
 * No status at all counts as passing, as when no answer came.
 */
function mayPassLater(error: unknown): boolean {
  const { status } = readFailure(error);
  return status === undefined || status === 401 || status === 408 || status >= 500;
}

/** Binds the address to the signed-in member; null unbinds. */
export async function syncSmartAccountAddress(smartAccountAddress: string | null): Promise<unknown> {
  const isSameMember = watchAccount();
  for (let attempt = 1; ; attempt += 1) {
    try {
      return unwrapData(await mainApi.put('user/me/smart-account', { smartAccountAddress }));
    } catch (error) {
      if (!mayPassLater(error)) throw error;
      // Waits 600 ms before the second try and 1200 ms before the third.
      await delay(BACK_OFF_MS * attempt);
      // Asked after the wait, because the account may change during it and the address must not be
      // bound to the next member.
      if (attempt === MAX_TRIES || !isSameMember()) throw error;
    }
  }
}

/** Whether a binding failed because the server holds another address for the member. */
export function isAlreadyBound(error: unknown): boolean {
  const { status, code } = readFailure(error);
  return status === 400 && code === 'SMART_ACCOUNT_ALREADY_BOUND';
}

import { delay } from 'es-toolkit';

import { isAccountSwitching } from '@/core/session/accountEpoch';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';

const V3_TOKEN_WAIT = { totalMs: 10_000, stepMs: 250 };

/** Null when no token came in time. During an account switch the held token is the last member's, and is not read. */
export async function waitForV3Token(): Promise<string | null> {
  const deadline = Date.now() + V3_TOKEN_WAIT.totalMs;
  for (;;) {
    const token = isAccountSwitching() ? null : await getAuthTokenAsync();
    const leftMs = deadline - Date.now();
    if (token || leftMs <= 0) return token;
    await delay(Math.min(V3_TOKEN_WAIT.stepMs, leftMs));
  }
}

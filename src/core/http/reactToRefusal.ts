import type { AxiosError } from 'axios';

import { showAccountDeactivated, showAccountSuspended } from '@/core/session/accountClosure';
import { parseAuthFailureCode } from '@/core/session/AuthFailureError';
import { handleAuthFailure } from '@/core/session/handleAuthFailure';
import { tokenUserId } from '@/core/session/jwt';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { readRecord } from '@/lib/read';

import { askToCompleteProfile, showAccessBlocked } from './accessNotices';
import { readBearerToken } from './bearerHeader';
import { isCorvantaOwnedUrl } from './isCorvantaOwnedUrl';
import { readFailure } from './readFailure';

const ACCOUNT_REFUSALS = new Map<string | undefined, () => unknown>([
  ['PROFILE_INCOMPLETE', askToCompleteProfile],
  ['USER_DISABLED', showAccountSuspended],
  ['USER_DEACTIVATED', showAccountDeactivated],
]);

/** While an account is added, the refusal is that one's, and says nothing of the one in use. */
const isOfAddedAccount = (endpoint: string) => /\/auth\/login/.test(endpoint) && peekAuthToken() !== null;

/** Starts what a 401 or a 403 means for the whole app. Only our own hosts have a say in the session. */
export function reactToRefusal(error: AxiosError) {
  const { status, code, body } = readFailure(error);
  const endpoint = error.config?.url ?? '';

  if (status === 403 && code === 'IP_BLOCKED') showAccessBlocked(readRecord(body.args).expiresAt);
  if (!isCorvantaOwnedUrl(endpoint) || isOfAddedAccount(endpoint)) return;

  const sentToken = readBearerToken(error.config?.headers.get('Authorization'));
  // A member who has left may still get answers, while somebody else signs in.
  const isOfMember = tokenUserId(sentToken) === tokenUserId(peekAuthToken());
  if (status === 403 && isOfMember) ACCOUNT_REFUSALS.get(code)?.();
  if (status === 401) {
    void handleAuthFailure({
      plane: 'platform',
      endpoint,
      status,
      token: sentToken,
      code: parseAuthFailureCode(body, sentToken !== null),
    });
  }
}

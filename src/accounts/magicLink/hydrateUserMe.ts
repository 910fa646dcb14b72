/*
 * Fetches the member for a token handed in as a bearer header, over the plain client. Failures end
 * as undefined instead of a rejection, so the caller must cope with having no user.
 */
import { delay } from 'es-toolkit/promise';

import { EndPoints } from '@/core/api/EndPoints';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { readFailure } from '@/core/http/readFailure';
import { readUser, type User } from '@/core/user/User';
import { readRecord, unwrapData } from '@/lib/read';

import { MAGIC_LINK_TIMEOUT_MS } from './MagicLinkResult';

const RETRY_WAIT_MS = 800;

/** The member behind a token that is not the session's yet. Only a network failure is tried again, once. */
export async function hydrateUserMe(token: string, mayRetry = true): Promise<User | undefined> {
  try {
    const { data } = await plainHttp.get<unknown>(FennikBaseUrl + EndPoints.user, {
      headers: { Accept: 'application/json', ...bearerHeader(token) },
      timeout: MAGIC_LINK_TIMEOUT_MS,
    });
    const answer = unwrapData(data);
    // The member may sit under user or be the answer itself.
    return readUser(readRecord(answer).user ?? answer);
  } catch (error) {
    // The second call passes false, so it ends here even when still offline; that makes at most
    // two requests.
    if (!mayRetry || readFailure(error).kind !== 'offline') return undefined;
    await delay(RETRY_WAIT_MS);
    return hydrateUserMe(token, false);
  }
}

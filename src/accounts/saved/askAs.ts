import type { Method } from 'axios';

import { FennikBaseUrl } from '@/core/http/baseUrls';
import { renewTokens } from '@/core/session/renewTokens';

import { findAccount } from './AccountArchive';
import { loadArchive } from './archiveStore';
import { markNeedsReauth } from './markNeedsReauth';
import { type RawAnswer, rawFetch } from './rawFetch';

interface Request {
  method?: Method;
  body?: object;
}

/** Asks the main API in the name of a saved account that is not in use. Null when no answer came. */
export async function askAs(
  userId: string,
  path: string,
  request: Request = {},
  mayRefresh = true,
): Promise<RawAnswer | null> {
  const account = findAccount(await loadArchive(), userId);
  if (!account?.token) return null;
  const { token, refreshToken } = account;
  const answer = await rawFetch(FennikBaseUrl + path, { ...request, token });
  if (answer?.status !== 401) return answer;

  // The access token may only have expired.
  const fresh = mayRefresh ? await renewTokens({ token, refreshToken }) : 'refused';
  if (fresh === 'refused') await markNeedsReauth(userId);
  if (typeof fresh === 'string') return answer;
  return askAs(userId, path, request, false);
}

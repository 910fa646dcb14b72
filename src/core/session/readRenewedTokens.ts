import { readRecord } from '@/lib/read';

import { readToken } from './jwt';

/** The tokens in the answer to a refresh, which come inside `data` or beside it. */
export function readRenewedTokens(answer: unknown) {
  const body = readRecord(answer);
  const data = readRecord(body.data);
  return {
    token: readToken(data.accessToken ?? body.accessToken),
    refreshToken: readToken(data.refreshToken ?? body.refreshToken),
  };
}

import { constants } from '@/core/storage/constants';
import { quietly } from '@/core/storage/quietStorage';
import { LostSecretError, storedSecret } from '@/core/storage/storedSecret';
import { parseJson, readRecord } from '@/lib/read';

import { readToken } from './jwt';

export const AUTH_STORAGE_KEY = constants.userToken;

export interface SessionTokens {
  token: string;
  refreshToken: string | null;
}

const secret = storedSecret(AUTH_STORAGE_KEY);

/** Older versions named the token `accessToken`, and the oldest stored it bare. */
function parseStored(text: string | null): SessionTokens | null {
  const json = parseJson(text);
  const stored = json === undefined ? { token: text } : readRecord(json);
  const token = readToken(stored.token ?? stored.accessToken);
  return token ? { token, refreshToken: readToken(stored.refreshToken) } : null;
}

function ignoreLost(error: unknown) {
  if (error instanceof LostSecretError) return null;
  throw error;
}

/** The token pair in the secure store. A `read` that rejects says nothing about whether there is one. */
export const storedSession = {
  read: async () => parseStored(await secret.read().catch(ignoreLost)),
  write: (tokens: SessionTokens) => secret.write(JSON.stringify(tokens)),
  remove: () => quietly('removing the session', secret.remove),
};

import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readId, readRecord, readText } from '@/lib/read';

import { readMovaroCatalog, readMovaroTitle, type MovaroPlayback } from './MovaroTitle';

export class MovaroError extends CodedError {}

/** The text that says why a film does not start. */
export function playErrorKey(error: unknown) {
  const code = error instanceof MovaroError ? error.code : undefined;
  if (code === 'MOVARO_TOO_MANY_STREAMS') return 'tooManyStreams';
  return code === 'LOGIN_REQUIRED' ? 'loginRequired' : 'playError';
}

const service = { root: 'movaro/', timeoutMs: 15_000, Failed: MovaroError };
const api = createCodedApi(service);
const memberApi = createCodedApi({ ...service, signedOut: 'LOGIN_REQUIRED' });

function readPlayback(answer: unknown): MovaroPlayback | undefined {
  const playback = readRecord(answer);
  const [url, sessionId] = [readText(playback.url), readId(playback.sessionId)];
  return url && sessionId ? { url, sessionId } : undefined;
}

/** The catalogue of films and series. Whatever fails, fails with a `MovaroError`. */
export const Movaro = {
  catalog: (lang: string) => api.get('catalog', { params: { lang }, read: readMovaroCatalog }),
  title: (id: string, lang: string) =>
    api.get(apiPath`titles/${id}`, { params: { lang }, read: readMovaroTitle }),
  play: (id: string) => memberApi.post(apiPath`titles/${id}/play`, {}, { read: readPlayback }),

  async stop(sessionId: string): Promise<void> {
    await memberApi.post('play/stop', { sessionId }).catch(() => {
      // The player has closed, so there is nobody left to tell.
    });
  },
};

import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { isVerdict } from '@/core/http/readFailure';
import { memberRecord } from '@/core/storage/memberRecord';
import { quietly } from '@/core/storage/quietStorage';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, readText } from '@/lib/read';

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

const start = (id: string) => memberApi.post(apiPath`titles/${id}/play`, {}, { read: readPlayback });

const MAX_NOTED = 10;

/**
 * The playbacks of this phone whose end the service has not heard of: the line was gone, or the phone had ended the app.
 * Each of them still counts as one of the member's screens.
 */
const openPlaybacks = memberRecord('cq.movaro.open.v1', (json) => readList(json, readId));

const noteOpen = (change: (known: string[]) => string[]) =>
  quietly('noting the open films', () => openPlaybacks.update((known = []) => change(known)));

/** The catalogue of films and series. Whatever fails, fails with a `MovaroError`. */
export const Movaro = {
  catalog: (lang: string) => api.get('catalog', { params: { lang }, read: readMovaroCatalog }),
  title: (id: string, lang: string) =>
    api.get(apiPath`titles/${id}`, { params: { lang }, read: readMovaroTitle }),

  async play(id: string): Promise<MovaroPlayback> {
    const playback = await start(id).catch(async (error: unknown) => {
      const left = playErrorKey(error) === 'tooManyStreams' ? await openPlaybacks.readOr([]) : [];
      if (left.length === 0) throw error;
      await Promise.all(left.map(Movaro.stop));
      return start(id);
    });
    await noteOpen((known) => [...known, playback.sessionId].slice(-MAX_NOTED));
    return playback;
  },

  async stop(sessionId: string): Promise<void> {
    try {
      await memberApi.post('play/stop', { sessionId });
    } catch (error) {
      // The player has closed, so there is nobody left to tell.
      if (!isVerdict(error)) return;
    }
    await noteOpen((known) => known.filter((open) => open !== sessionId));
  },
};

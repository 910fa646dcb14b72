import { mainApi } from '@/core/http/apiClient';
import { CodedError, readCodedRefusal } from '@/core/http/createCodedApi';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { apiPath } from '@/lib/apiPath';
import { readId, readRecord, readText, unwrapData } from '@/lib/read';

import { readMovaroCatalog, readMovaroTitle, type MovaroPlayback, type MovaroTitle } from './MovaroTitle';

export class MovaroError extends CodedError {}

async function call(request: Promise<unknown>): Promise<unknown> {
  try {
    return unwrapData(await request);
  } catch (error) {
    const { code = 'ERROR', status } = readCodedRefusal(error);
    throw new MovaroError(code, status);
  }
}

async function postAsMember(path: string, body: object) {
  if (!(await getAuthTokenAsync())) throw new MovaroError('LOGIN_REQUIRED');
  return call(mainApi.post(path, body));
}

/** The catalogue of films and series. Whatever fails, fails with a `MovaroError`. */
export const Movaro = {
  catalog: async (lang: string) =>
    readMovaroCatalog(await call(mainApi.get('movaro/catalog', { params: { lang } }))),

  async title(id: string, lang: string): Promise<MovaroTitle> {
    const title = readMovaroTitle(
      await call(mainApi.get(apiPath`movaro/titles/${id}`, { params: { lang } })),
    );
    if (!title) throw new MovaroError('ERROR');
    return title;
  },

  async play(id: string): Promise<MovaroPlayback> {
    const answer = readRecord(await postAsMember(apiPath`movaro/titles/${id}/play`, {}));
    const [url, sessionId] = [readText(answer.url), readId(answer.sessionId)];
    if (!url || !sessionId) throw new MovaroError('ERROR');
    return { url, sessionId };
  },

  async stop(sessionId: string): Promise<void> {
    await postAsMember('movaro/play/stop', { sessionId }).catch(() => {
      // The player has closed, so there is nobody left to tell.
    });
  },
};

import { delay } from 'es-toolkit';

import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { type Failure, readFailure } from '@/core/http/readFailure';
import { sendAwake } from '@/core/http/sendAwake';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { trySilentRefresh } from '@/core/session/silentRefresh';
import { startUploadRun } from '@/core/upload/uploadRun';
import { readRecord, readText, unwrapData } from '@/lib/read';

export const FILE_UPLOAD_PATH = 'user/file-upload';

const TRY_TIMEOUT_MS = 3_600_000;
const MAX_TRIES = 3;
const PAUSE_STEP_MS = 1000;
const GATEWAY_STATUSES = new Set<number | undefined>([502, 503, 504]);

const isTransient = ({ kind, status }: Failure) =>
  kind === 'offline' || kind === 'timeout' || GATEWAY_STATUSES.has(status);

export const multipartHeaders = (token: string) => ({
  accept: 'application/json',
  'Content-Type': 'multipart/form-data',
  ...bearerHeader(token),
});

export function readUploadedUrl(answer: unknown): string {
  const url = readText(readRecord(unwrapData(answer)).url);
  if (!url) throw new Error('upload: the answer has no url');
  return url;
}

/**
 * Sends a form made by `transfer.createForm` and answers the body; `readFailure` reads the server's words
 * from what it throws. It bypasses the shared client, which would not repeat an upload after a refresh.
 */
export async function uploadMediaApi(form: FormData, run = startUploadRun()): Promise<unknown> {
  let mayRefresh = true;

  for (let tryNumber = 1; ; tryNumber++) {
    const token = await run.token('upload');
    try {
      const answer = await plainHttp.put<unknown>(FennikBaseUrl + FILE_UPLOAD_PATH, form, {
        headers: multipartHeaders(token),
        signal: run.signal,
        adapter: sendAwake,
        timeout: TRY_TIMEOUT_MS,
        maxBodyLength: Infinity,
      });
      return answer.data;
    } catch (error) {
      run.throwIfStopped();
      if (tryNumber === MAX_TRIES) throw error;

      const failure = readFailure(error);
      if (failure.status === 401 && mayRefresh) {
        mayRefresh = false;
        // Another request may have renewed the session, and spent its one refresh, while this one was on its way.
        if (peekAuthToken() !== token || (await trySilentRefresh())) continue;
      }
      if (!isTransient(failure)) throw error;
      await delay(PAUSE_STEP_MS * tryNumber, { signal: run.signal }).catch(() => run.throwIfStopped());
    }
  }
}

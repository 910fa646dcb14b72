import { readRecord, readText, unwrapData, type UnknownRecord } from '@/lib/read';

import { mainApi } from './apiClient';
import { readFailure } from './readFailure';

const DEFAULT_TIMEOUT_MS = 30_000;

/** Its message and its `code` are one text: the server's code, else the transport's own words. */
export class CodedError extends Error {
  readonly code = this.message;
  /** Missing when no answer came. */
  readonly status: number | undefined;
  /** Values for the placeholders of the code's text. */
  readonly args: UnknownRecord;

  constructor(code: string, status?: number, args?: unknown) {
    super(code);
    this.status = status;
    this.args = readRecord(args);
  }
}

/** The code of anything that was thrown. */
export function codeOf(error: unknown): string {
  const { code, message } = readRecord(error);
  return readText(code) ?? readText(message) ?? readText(error) ?? '';
}

/** How one service words its refusals. */
export type RefusalReader = (cause: unknown) => { code?: string; status?: number; args?: unknown };

export const readCodedRefusal: RefusalReader = (cause) => {
  const { body, message, status } = readFailure(cause);
  return { code: readText(body.error) ?? readText(body.code) ?? readText(message), status, args: body.args };
};

/** Calls under `root` of the main API. They answer the body's `data`, and reject with a `Failure` only. */
export function createCodedApi(root: string, Failure = CodedError, readRefusal = readCodedRefusal) {
  const answerOf = (request: Promise<unknown>) =>
    request.then(
      (body) => (readRecord(body).data === null ? null : unwrapData(body)),
      (cause: unknown) => {
        const { code = 'ERROR', status, args } = readRefusal(cause);
        throw new Failure(code, status, args);
      },
    );
  const options = { timeoutMs: DEFAULT_TIMEOUT_MS };

  return {
    get: (path: string) => answerOf(mainApi.get(root + path, options)),
    post: (path: string, body: object, timeoutMs = DEFAULT_TIMEOUT_MS) =>
      answerOf(mainApi.post(root + path, body, { timeoutMs })),
    put: (path: string, body: object) => answerOf(mainApi.put(root + path, body, options)),
    delete: (path: string) => answerOf(mainApi.delete(root + path, options)),
  };
}

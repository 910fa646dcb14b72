import { isAxiosError, isCancel } from 'axios';

import { readRecord, readText, type UnknownRecord } from '@/lib/read';

import { CodedError } from './CodedError';

export interface Failure {
  /**
   * "refused": the server answered with an error, or the call was not sent at all. "timeout" and "offline": no
   * answer came, and "unreadable": one that says nothing, so the work may or may not have been done. "other": it
   * was not a request that failed.
   */
  kind: 'refused' | 'timeout' | 'offline' | 'unreadable' | 'canceled' | 'other';
  status?: number;
  /** The server's code, to pick a text by: the body's `error`, else its `message`, else its `code`. */
  code?: string;
  /** The server's own words: the body's `message`, else its `error`. */
  serverMessage?: string;
  /** `serverMessage`, else the error's own message, which is technical and in English. May be empty. */
  message: string;
  /** The answer's body, for members such as `args`. Empty without an answer. */
  body: UnknownRecord;
}

const TIMEOUT_CODES = new Set(['ECONNABORTED', 'ETIMEDOUT']);
/** How the document database says that it has no line. */
const NO_DATABASE = 'firestore/unavailable';

/** A validation failure lists its complaints. */
const readFirstText = (value: unknown) => readText(Array.isArray(value) ? value[0] : value);

function failureKind(error: unknown, status: number | undefined): Failure['kind'] {
  if (status !== undefined) return 'refused';
  if (isCancel(error)) return 'canceled';
  if (!isAxiosError(error)) return readRecord(error).code === NO_DATABASE ? 'offline' : 'other';
  return TIMEOUT_CODES.has(error.code ?? '') ? 'timeout' : 'offline';
}

/** Reads anything that was thrown. A service's own error answers the failure that it carries. */
export function readFailure(error: unknown): Failure {
  if (error instanceof CodedError) return error.failure;
  const thrown = readRecord(error);
  const answer = readRecord(thrown.response);
  const status = typeof answer.status === 'number' ? answer.status : undefined;
  const body = readRecord(answer.data);
  const serverMessage = readFirstText(body.message) ?? readText(body.error);

  return {
    kind: failureKind(error, status),
    status,
    code: readText(body.error) ?? readFirstText(body.message) ?? readText(body.code),
    serverMessage,
    message: serverMessage ?? readText(thrown.message) ?? readText(error) ?? '',
    body,
  };
}

const FIRST_REFUSAL = 400;
const FIRST_SERVER_FAULT = 500;
const TOOK_TOO_LONG = 408;
const GATEWAY_TIMEOUT = 504;

/**
 * The server said no, or was not asked. After any other failure, a gateway's timeout and an unreadable answer
 * included, it may have done the work.
 */
export function isRefusal(error: unknown): boolean {
  const { kind, status } = readFailure(error);
  if (kind !== 'refused' || status === TOOK_TOO_LONG) return false;
  return !status || (status >= FIRST_REFUSAL && status < FIRST_SERVER_FAULT);
}

/** Nothing came back in time, so there may be no line, and the work may or may not have been done. */
export const hadNoAnswer = (error: unknown) => ['offline', 'timeout'].includes(readFailure(error).kind);

/** A slow server may still be working on it, so that a look at what there is says nothing yet. */
export function mayStillRun(error: unknown): boolean {
  const { kind, status } = readFailure(error);
  return kind === 'timeout' || status === TOOK_TOO_LONG || status === GATEWAY_TIMEOUT;
}

/** The session is being renewed, or too much was asked at once. */
const NOT_LOOKED_AT = new Set<number | undefined>([401, 429]);

/**
 * The server has looked at what was asked, and said no to that: it is not there, say, or not theirs to see. Other refusals
 * say nothing about it, and the next answer may be a yes.
 */
export const isVerdict = (error: unknown) =>
  isRefusal(error) && !NOT_LOOKED_AT.has(readFailure(error).status);

const GONE_OR_DONE = new Set<number | undefined>([404, 409, 410]);

/** It has gone or is done, on another phone say. Open screens then ask again. */
export const isOvertaken = (error: unknown) => GONE_OR_DONE.has(readFailure(error).status);

/** What the tables of error texts are asked for: the code of anything that was thrown, else its words. */
export function codeOf(error: unknown): string {
  const { code, message } = readFailure(error);
  return code ?? message;
}

/** The words or the code of the server, or of the app where it refused by itself. Other words are technical. */
export function saidOf(error: unknown): string | undefined {
  const { kind, status, serverMessage, message } = readFailure(error);
  return serverMessage ?? (kind === 'refused' && !status ? message : undefined);
}

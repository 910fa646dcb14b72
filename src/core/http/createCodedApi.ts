import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { isRecord, readRecord, readText, type UnknownRecord } from '@/lib/read';

import { mainApi, type RequestOptions } from './apiClient';
import { CodedError } from './CodedError';
import { readFailure } from './readFailure';
import { readCodeInMessage, readServerText } from './readServerText';

const DEFAULT_TIMEOUT_MS = 30_000;
const FIRST_SERVER_FAULT = 500;

interface Service {
  /** The client of the service's host; the main API's unless given. */
  client?: typeof mainApi;
  /** What every path begins with. */
  root?: string;
  /** 30 seconds unless given, here or with a call. */
  timeoutMs?: number;
  /** The service's own error. */
  Failed?: typeof CodedError;
  /** Takes the answer out of a body, whose `data` it is unless told otherwise. */
  unwrap?: (body: unknown) => unknown;
  /** Where the service words a refusal, in its own order. The words are the code too, unless it has one apart. */
  words?: readonly ('error' | 'code' | 'message')[];
  /** A refusal's code stands beside its words: in `code`, or as a message in capitals. */
  hasCodeApart?: boolean;
  /** The code of every failure without an answer, or with one of a broken server. Else the transport's own words. */
  unreachable?: string;
  /** The code that a call fails with, unsent, while nobody is signed in. Without it, the call is sent. */
  signedOut?: string;
  /** Sees every failure before the caller does, and may throw another in its place. */
  onFailure?: (error: CodedError) => void;
}

interface CallOptions<Answer> extends RequestOptions {
  /** Reads the body's `data`. Nothing readable is a failure, after which the work may have been done. */
  read?: (data: unknown) => Answer | undefined;
}

const UNREADABLE = { kind: 'unreadable', status: 200 } as const;

/** What a gateway sends in the place of an answer. */
const isPage = (body: unknown) => typeof body === 'string' && body !== '';

/** Unlike `unwrapData`, it takes a `data` of null for the answer. */
const dataOf = (body: unknown) => (isRecord(body) && 'data' in body ? body.data : body);

/** A code beside a refusal's words. */
const codeApart = ({ code, message }: UnknownRecord) =>
  readText(code) ?? readText(readRecord(message).code) ?? readCodeInMessage(message);

/**
 * The client of a service. Its calls take a path below `root`, answer the body's `data`, and reject with the
 * service's own error only.
 */
export function createCodedApi(service: Service) {
  const { client = mainApi, root = '', timeoutMs = DEFAULT_TIMEOUT_MS, Failed = CodedError } = service;
  const { unwrap = dataOf, words = ['error', 'code', 'message'], hasCodeApart } = service;
  const { unreachable, signedOut, onFailure } = service;

  function toError(cause: unknown): CodedError {
    const failure = readFailure(cause);
    const { body, status = FIRST_SERVER_FAULT } = failure;
    if (unreachable && status >= FIRST_SERVER_FAULT) {
      return new Failed(unreachable, { ...failure, code: unreachable });
    }
    const said = words.map((name) => readServerText(body[name]) ?? readText(readRecord(body[name]).message));
    // With each complaint of a list.
    const serverMessage = said.find(Boolean) ?? failure.serverMessage;
    const message = said.find(Boolean) ?? (readText(readRecord(cause).message) || 'ERROR');
    return new Failed(message, { ...failure, serverMessage, code: hasCodeApart ? codeApart(body) : message });
  }

  function fail(error: CodedError): never {
    onFailure?.(error);
    throw error;
  }

  type Send = (options: RequestOptions) => Promise<unknown>;

  async function bodyOf(send: Send, options?: RequestOptions): Promise<unknown> {
    if (signedOut && !(await getAuthTokenAsync())) fail(new Failed(signedOut));
    return send({ timeoutMs, ...options }).catch((cause: unknown) => fail(toError(cause)));
  }

  async function call<Answer = unknown>(
    send: Send,
    { read, ...options }: CallOptions<Answer> = {},
  ): Promise<Answer> {
    const body = await bodyOf(send, options);
    // Without a reader, `Answer` is `unknown`.
    if (!read && !isPage(body)) return unwrap(body) as Answer;
    const answer = isPage(body) ? undefined : read?.(unwrap(body));
    return answer === undefined ? fail(new Failed('ERROR', UNREADABLE)) : answer;
  }

  return {
    get: <Answer>(path: string, options?: CallOptions<Answer>) =>
      call((sent) => client.get(root + path, sent), options),
    /** For a call whose answer is a page. Empty when it isn't one. */
    getPage: async (path: string, options?: RequestOptions) =>
      readText(await bodyOf((sent) => client.get(root + path, sent), { ...options, wantsPage: true })) ?? '',
    post: <Answer>(path: string, body?: object, options?: CallOptions<Answer>) =>
      call((sent) => client.post(root + path, body, sent), options),
    put: <Answer>(path: string, body?: object, options?: CallOptions<Answer>) =>
      call((sent) => client.put(root + path, body, sent), options),
    patch: <Answer>(path: string, body?: object, options?: CallOptions<Answer>) =>
      call((sent) => client.patch(root + path, body, sent), options),
    delete: <Answer>(path: string, options?: CallOptions<Answer> & { body?: object }) =>
      call((sent) => client.delete(root + path, sent), options),
  };
}

import type { Method } from 'axios';

import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { readToken } from '@/core/session/jwt';

const DEFAULT_TIMEOUT_MS = 12_000;

interface RawRequest {
  method?: Method;
  token?: string | null;
  body?: object;
  timeoutMs?: number;
  signal?: AbortSignal;
}

export interface RawAnswer {
  status: number;
  ok: boolean;
  body: unknown;
}

/**
 * A request in the name of any saved account. It bypasses the shared client, so a 401 signs nobody
 * out. The answer is null after a network failure or a time-out.
 */
export async function rawFetch(
  url: string,
  { method = 'GET', token, body, signal, timeoutMs = DEFAULT_TIMEOUT_MS }: RawRequest = {},
): Promise<RawAnswer | null> {
  try {
    const { status, data } = await plainHttp.request<unknown>({
      url,
      method,
      data: body,
      headers: { Accept: 'application/json', ...bearerHeader(readToken(token)) },
      timeout: timeoutMs,
      signal,
      validateStatus: null,
    });
    return { status, ok: status >= 200 && status < 300, body: data };
  } catch {
    // Every status resolves, so nothing is left to tell but that no answer came.
    return null;
  }
}

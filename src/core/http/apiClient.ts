import type { AxiosProgressEvent, Method } from 'axios';

import { FennikBaseUrl, StoreBaseUrl } from './baseUrls';
import { httpClient } from './httpClient';
import { refusePage } from './requireRecord';

/** Members without a value are left out. */
export type QueryParams = Record<string, string | number | boolean | null | undefined>;

export interface RequestOptions {
  params?: QueryParams;
  headers?: Record<string, string>;
  /** 15 seconds unless given. */
  timeoutMs?: number;
  signal?: AbortSignal;
  onUploadProgress?: (progress: AxiosProgressEvent) => void;
  /** The answer is a web page. Without this, one counts as a gateway's, and the call fails. */
  wantsPage?: boolean;
}

/**
 * Each call takes a path below `baseUrl` (write it with `apiPath` when it holds a value) and
 * answers the body, to be read with `@/lib/read`. What it throws is read with `readFailure`.
 */
export function createApiClient(baseUrl: string) {
  async function send(
    method: Method,
    path: string,
    body: unknown,
    { timeoutMs, wantsPage, ...options }: RequestOptions = {},
  ): Promise<unknown> {
    const url = baseUrl + path.replace(/^\//, '');
    const answer = await httpClient.request<unknown>({
      ...options,
      method,
      url,
      data: body,
      timeout: timeoutMs,
    });
    return wantsPage ? answer.data : refusePage(answer.data);
  }

  return {
    get: (path: string, options?: RequestOptions) => send('GET', path, undefined, options),
    post: (path: string, body?: unknown, options?: RequestOptions) => send('POST', path, body, options),
    put: (path: string, body?: unknown, options?: RequestOptions) => send('PUT', path, body, options),
    patch: (path: string, body?: unknown, options?: RequestOptions) => send('PATCH', path, body, options),
    delete: (path: string, { body, ...options }: RequestOptions & { body?: unknown } = {}) =>
      send('DELETE', path, body, options),
  };
}

export const mainApi = createApiClient(FennikBaseUrl);

export const marketApi = createApiClient(StoreBaseUrl);

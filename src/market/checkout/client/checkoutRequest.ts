import type { RequestOptions } from '@/core/http/apiClient';
import { isRecord } from '@/lib/read';

import { toCheckoutError } from './CheckoutError';

const TIMEOUT_MS = 45_000;

/** Sends once, with the checkout's time limit. Fails with a `CheckoutError`, or a plain error that has a text to show. */
export function checkoutRequest(send: (options: RequestOptions) => Promise<unknown>): Promise<unknown> {
  return send({ timeoutMs: TIMEOUT_MS }).catch((error: unknown) => {
    throw toCheckoutError(error);
  });
}

/** Unlike `unwrapData`, a `data` of null is the answer. */
export const unwrap = (body: unknown) => (isRecord(body) && 'data' in body ? body.data : body);

import { paymentsUnreachable } from '@/core/http/paymentsUnreachable';

import { CheckoutError } from './CheckoutError';

/** Every request of the checkout, for `createCodedApi`: it is sent once and has time. */
export const checkoutService = {
  timeoutMs: 45_000,
  Failed: CheckoutError,
  words: ['message', 'error'],
  hasCodeApart: true,
  onFailure: paymentsUnreachable,
} as const;

/*
 * Talks to the card payment service and passes each answer through a reader, so callers get typed
 * values rather than raw data. Sessions lead to a hosted page, intents carry the secret for paying
 * in the app.
 */
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { queryText } from '@/lib/queryText';
import { readRecord, readText } from '@/lib/read';
import { PAYMENT_REFUSALS } from '@/money/payments/PAYMENT_REFUSALS';

import { readIntent } from './PaymentIntent';
import { readSession } from './PaymentSession';
import { StripeError } from './StripeError';

export const MARKET_ORDER = 'zibbo';

const api = createCodedApi({ root: 'stripe-pay/', Failed: StripeError, ...PAYMENT_REFUSALS });

export const StripePay = {
  async config(kind: string, storeId?: string) {
    const raw = readRecord(await api.get(`config${queryText({ kind, storeId })}`));
    // Only a literal true makes it available, so a missing or odd answer counts as not available.
    return {
      available: raw.available === true,
      testMode: raw.mode === 'test',
      publishableKey: readText(raw.publishableKey),
    };
  },
  // Resolves to undefined when the answer has no code, so callers must check before they open a
  // page.
  createSession: async (kind: string, input: object) =>
    readSession(await api.post('sessions', { kind, input })),
  getSession: async (code: string) => readSession(await api.get(apiPath`sessions/${code}`)),
  createIntent: async (kind: string, input: object) => readIntent(await api.post('intent', { kind, input })),
};

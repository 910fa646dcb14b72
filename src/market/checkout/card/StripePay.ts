import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readRecord, readText, unwrapData } from '@/lib/read';

import { readIntent } from './PaymentIntent';
import { readSession } from './PaymentSession';
import { toStripeError } from './StripeError';

const OPTIONS = { timeoutMs: 30_000 };

export const MARKET_ORDER = 'zibbo';

const answerOf = (request: Promise<unknown>) =>
  request.then(unwrapData, (error: unknown) => {
    throw toStripeError(error);
  });

export const StripePay = {
  async config(kind: string, storeId?: string) {
    const raw = readRecord(
      await answerOf(mainApi.get('stripe-pay/config', { ...OPTIONS, params: { kind, storeId } })),
    );
    return {
      available: raw.available === true,
      testMode: raw.mode === 'test',
      publishableKey: readText(raw.publishableKey),
    };
  },
  createSession: async (kind: string, input: object) =>
    readSession(await answerOf(mainApi.post('stripe-pay/sessions', { kind, input }, OPTIONS))),
  getSession: async (code: string) =>
    readSession(await answerOf(mainApi.get(apiPath`stripe-pay/sessions/${code}`, OPTIONS))),
  createIntent: async (kind: string, input: object) =>
    readIntent(await answerOf(mainApi.post('stripe-pay/intent', { kind, input }, OPTIONS))),
};

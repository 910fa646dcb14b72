/*
 * Holds the requests for bitcoin payments: settings, quotes, and making and reading invoices. They
 * share one service under the "btc" root, which is given BtcError as its error class, and each
 * answer goes through a reader before a caller sees it.
 */
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { PAYMENT_REFUSALS } from '@/money/payments/PAYMENT_REFUSALS';
import { readPaymentQuote } from '@/money/payments/PaymentQuote';

import { readBtcConfig, type BtcMethod } from './BtcConfig';
import { readBtcInvoice } from './BtcInvoice';

export class BtcError extends CodedError {
  override name = 'BtcError';
}

const service = createCodedApi({ root: 'btc', Failed: BtcError, ...PAYMENT_REFUSALS });

/** Payments in bitcoin. The server prices, watches the network and credits; the app only asks. */
export const Btc = {
  config: () => service.get('/config', { read: readBtcConfig }),
  quote: (kind: string, body: object) =>
    service.post(apiPath`/${kind}/quote`, body, { read: readPaymentQuote }),
  // Unlike quote, which has the kind in its path and sends the body bare, this wraps the body as
  // input beside kind and method.
  create: (kind: string, method: BtcMethod, input: object) =>
    service.post('/invoices', { kind, method, input }, { read: readBtcInvoice }),
  get: (id: string) => service.get(apiPath`/invoices/${id}`, { read: readBtcInvoice }),
  mine: (signal?: AbortSignal) =>
    service.get('/invoices', {
      signal,
      // readBtcInvoice gives undefined for an entry without an id or a state.
      read: (answer) => readList(readRecord(answer).invoices, readBtcInvoice),
    }),
};

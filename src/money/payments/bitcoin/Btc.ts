import { CodedError } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { createPaymentService } from '@/money/payments/createPaymentService';
import { readPaymentQuote } from '@/money/payments/PaymentQuote';

import { readBtcConfig, type BtcMethod } from './BtcConfig';
import { readBtcInvoice } from './BtcInvoice';

export class BtcError extends CodedError {
  override name = 'BtcError';
}

const service = createPaymentService('btc', BtcError);

/** Payments in bitcoin. The server prices, watches the network and credits; the app only asks. */
export const Btc = {
  config: () => service.get('/config', readBtcConfig),
  quote: (kind: string, body: object) => service.post(apiPath`/${kind}/quote`, body, readPaymentQuote),
  create: (kind: string, method: BtcMethod, input: object) =>
    service.post('/invoices', { kind, method, input }, readBtcInvoice),
  get: (id: string) => service.get(apiPath`/invoices/${id}`, readBtcInvoice),
  mine: () => service.get('/invoices', (answer) => readList(readRecord(answer).invoices, readBtcInvoice)),
};

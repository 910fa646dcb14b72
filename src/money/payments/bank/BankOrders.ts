import { CodedError } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { createPaymentService } from '@/money/payments/createPaymentService';
import { readPaymentQuote } from '@/money/payments/PaymentQuote';

import { readBankAccount, readBankOrder, readBankOrderResult } from './BankOrder';

export class BankOrderError extends CodedError {
  override name = 'BankOrderError';
}

const service = createPaymentService('bank-orders', BankOrderError);

const bankIn = (answer: unknown) => readBankAccount(readRecord(answer).bank) ?? null;

export const packOrderBody = (packageId: string, couponCode?: string) => ({
  packageId,
  ...(couponCode ? { couponCode } : null),
});

/** Orders that are paid by a euro bank transfer. */
export const BankOrders = {
  bank: () => service.get('/bank', bankIn),
  quote: (kind: string, body: object) => service.post(apiPath`/${kind}/quote`, body, readPaymentQuote),
  create: (kind: string, body: object) => service.post(apiPath`/${kind}`, body, readBankOrderResult),
  vcvq: (packageId: string, couponCode?: string) =>
    service.post('/vcvq', packOrderBody(packageId, couponCode), readBankOrderResult),
  mine: () =>
    service.get('', (answer) => ({
      orders: readList(readRecord(answer).orders, readBankOrder),
      bank: bankIn(answer),
    })),
  cancel: (id: string) => service.post(apiPath`/${id}/cancel`, {}, (answer) => readBankOrder(answer) ?? null),
};

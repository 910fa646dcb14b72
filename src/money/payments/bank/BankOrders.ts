/*
 * Talks to the bank transfer service: it finds the account, prices an item, creates orders, lists
 * the member's own and cancels one. Answers go through the readers of `BankOrder`, and the
 * service's refusals are raised as `BankOrderError`, with the wording rules that other payments
 * share.
 */
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { PAYMENT_REFUSALS } from '@/money/payments/PAYMENT_REFUSALS';
import { readPaymentQuote } from '@/money/payments/PaymentQuote';

import { readBankAccount, readBankOrder, readBankOrderResult } from './BankOrder';

export class BankOrderError extends CodedError {
  override name = 'BankOrderError';
}

const service = createCodedApi({ root: 'bank-orders', Failed: BankOrderError, ...PAYMENT_REFUSALS });

/**
 * An answer without a readable IBAN gives null, not undefined.
 */
const bankIn = (answer: unknown) => readBankAccount(readRecord(answer).bank) ?? null;

/**
 * An empty coupon code is left out of the body altogether, so '2' with '' gives only `packageId`.
 */
export const packOrderBody = (packageId: string, couponCode?: string) => ({
  packageId,
  ...(couponCode ? { couponCode } : null),
});

/** Orders that are paid by a euro bank transfer. */
export const BankOrders = {
  bank: () => service.get('/bank', { read: bankIn }),
  quote: (kind: string, body: object) =>
    service.post(apiPath`/${kind}/quote`, body, { read: readPaymentQuote }),
  create: (kind: string, body: object) =>
    service.post(apiPath`/${kind}`, body, { read: readBankOrderResult }),
  vcvq: (packageId: string, couponCode?: string) =>
    service.post('/vcvq', packOrderBody(packageId, couponCode), { read: readBankOrderResult }),
  mine: () =>
    service.get('', {
      read: (answer) => ({
        orders: readList(readRecord(answer).orders, readBankOrder),
        bank: bankIn(answer),
      }),
    }),
  /** After a failure the orders tell whether it was cancelled all the same. */
  async cancel(id: string) {
    try {
      await service.post(apiPath`/${id}/cancel`, {});
    } catch (error) {
      // The service may have cancelled the order although its answer got lost, so the list
      // decides. If the list fails too it counts as empty, and the first error is thrown, not the
      // second.
      const { orders } = await BankOrders.mine().catch(() => ({ orders: [] }));
      if (!orders.some((order) => order.id === id && order.status === 'cancelled')) throw error;
    }
  },
};

/*
 * Checks four ways of paying against one mix-up: a request is lost, the same member sends an equal
 * one from elsewhere, and the retry must still go out instead of taking the other for its own.
 */
import { GiftCards, giftTransfers } from '@/money/giftCards/GiftCards';
import { BankOrders } from '@/money/payments/bank/BankOrders';
import { bankTransfers } from '@/money/payments/bank/bankTransfers';
import { Btc } from '@/money/payments/bitcoin/Btc';
import { btcInvoices } from '@/money/payments/bitcoin/btcInvoices';
import { withdrawalRequests } from '@/money/wallet/withdraw/payoutApi';
import { REAL_STABLE } from '@/money/wallet/withdraw/PayoutRequest';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

const topUp = { amount: 25 };
const invoice = { kind: 'topup', method: 'onchain', input: { amountEur: 25 } } as const;
const withdrawal = { toAddress: `0x${'aB'.repeat(20)}`, amount: '60' };

/**
 * Each key is the API path. `body` is what the other phone posts; `begin` does any quoting first
 * and returns the function that sends.
 */
const WAYS = {
  'user/payout': {
    body: { ...withdrawal, tokenAddress: REAL_STABLE.USDC },
    begin: async () => () => withdrawalRequests.begin()({ ...withdrawal, token: 'USDC' }),
  },
  'bank-orders/topup': {
    body: topUp,
    async begin() {
      // The quote is taken once, so both sends carry the same agreed terms.
      const agreed = await BankOrders.quote('topup', topUp);
      return () => bankTransfers.begin()({ kind: 'topup', body: topUp, agreed });
    },
  },
  'btc/invoices': {
    body: invoice,
    async begin() {
      const agreed = await Btc.quote('topup', invoice.input);
      return () => btcInvoices.begin()({ ...invoice, agreed });
    },
  },
  'giftcards/products/1/bank-order': {
    body: {},
    async begin() {
      const { product, kycRequired } = await GiftCards.quote('1');
      return () => giftTransfers.begin()({ product: product!, kycRequired });
    },
  },
};

it.each(Object.entries(WAYS))(
  '%s: the same from another phone, minutes later, is not taken for the one that never arrived',
  async (path, { body, begin }) => {
    await signInAs(sandbox);
    const send = await begin();
    await sandbox.drop(`POST ${path}`);
    await expect(send()).rejects.toThrow();
    // Ten minutes, in milliseconds.
    await sandbox.passTime(600_000);
    await sandbox.actAs('ava', 'POST', `/api/${path}`, body);
    await send();
    // The lost request, the one from the other phone and the retry; a retry that took the second
    // for its own would leave two.
    expect(await sandbox.requests(`POST ${path}`)).toHaveLength(3);
  },
);

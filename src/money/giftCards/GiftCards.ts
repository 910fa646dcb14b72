import { noop } from 'es-toolkit';

import { getInstallId } from '@/config/analytics/getInstallId';
import { answerOr } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumbers, readRecord } from '@/lib/read';
import { readPayInIntent } from '@/money/balance/client/PayInIntent';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { withoutAt } from '@/money/balance/client/WalletTransfers';
import { BankOrders } from '@/money/payments/bank/BankOrders';

import { giftApi } from './giftApi';
import { readMyGiftCards } from './GiftCard';
import { type GiftQuote, readGiftCatalog, readGiftQuote } from './GiftCatalog';
import { readGiftBankOrder, readGiftPurchase } from './GiftPurchase';
import { readGiftShare, readGiftSharePreview } from './GiftShare';

const readDeviceId = () => getInstallId().catch(() => null);

/** A refusal is a `GiftError`; an unreachable service is a plain error with a text to show. */
export const GiftCards = {
  catalog: () => giftApi.get('catalog', { read: readGiftCatalog }),
  mine: () => giftApi.get('mine', { read: readMyGiftCards }),
  spendable: async () => readNumbers(await giftApi.get('spendable'), ['usd', 'EUR', 'USD']),
  quote: (productId: string) => giftApi.get(apiPath`products/${productId}/quote`, { read: readGiftQuote }),

  /** Starts a payment in USDC. */
  buy: (productId: string) => giftApi.post(apiPath`products/${productId}/buy`),
  buyWithRavud: (productId: string, requestId: string) =>
    giftApi.post(apiPath`products/${productId}/buy-vusdc`, { requestId }, { read: readGiftPurchase }),
  buyWithBalance: (productId: string, payWith: BalanceToken, requestId: string) =>
    giftApi.post(
      apiPath`products/${productId}/buy-balance`,
      { requestId, payWith },
      { read: readGiftPurchase },
    ),

  /** After a lost answer the member's transfers tell what came of it, so that nobody is shown two for one card. */
  async createBankOrder({ product, kycRequired }: Required<Pick<GiftQuote, 'product' | 'kycRequired'>>) {
    const before = await BankOrders.mine().catch(noop);
    const ordering = giftApi.post(
      apiPath`products/${product.id}/bank-order`,
      {},
      { read: readGiftBankOrder },
    );
    return answerOr(ordering, async () => {
      const { orders, bank } = await BankOrders.mine();
      const isKnown = (id: string) => !before || before.orders.some((order) => order.id === id);
      const made = orders.find(
        ({ id, kind, status }) => kind === 'giftcard' && status === 'pending' && !isKnown(id),
      );
      if (!made || !bank) return undefined;
      const { amountEur: faceAmount, causale } = made;
      return { bank, kycRequired, order: { faceAmount, totalValue: product.totalValue, causale } };
    });
  },
  bankOrders: () => giftApi.get('bank-orders'),
  cancelBankOrder: (id: string) => giftApi.post(apiPath`bank-orders/${id}/cancel`, {}),

  gift: (cardId: string, username: string) =>
    giftApi.post(apiPath`${cardId}/gift`, { toUsername: withoutAt(username).trim() }),
  async share(cardId: string, message: string) {
    const body = { message, deviceId: await readDeviceId() };
    return answerOr(giftApi.post(apiPath`${cardId}/share`, body, { read: readGiftShare }), async () =>
      (await GiftCards.shares()).find(
        (share) => share.cardId === cardId && share.status === 'open' && (share.message ?? '') === message,
      ),
    );
  },
  shares: () => giftApi.get('shares', { read: (answer) => readList(answer, readGiftShare) }),
  cancelShare: (code: string) =>
    answerOr(giftApi.post(apiPath`shares/${code}/cancel`, {}), async () =>
      (await GiftCards.shares()).find(({ token, status }) => token === code && status === 'withdrawn'),
    ),
  preview: (code: string) => giftApi.get(apiPath`shares/${code}`, { read: readGiftSharePreview }),
  async claim(code: string) {
    const body = { deviceId: await readDeviceId() };
    const answer = await answerOr(giftApi.post(apiPath`shares/${code}/claim`, body), async () =>
      (await GiftCards.preview(code)).claimedByMe ? {} : undefined,
    );
    return readNumbers(answer, ['welcomeVcvq']);
  },
};

/** Each waits for an exact amount of its own, so whoever is shown two for one card may pay both. */
export const giftPayIns = createMaker({
  kind: 'gift-card-pay-in',
  list: (_: string, read) =>
    giftApi.get('mine', { read: (mine) => read(readRecord(mine).pendingPayIns, readPayInIntent) }),
  create: GiftCards.buy,
});

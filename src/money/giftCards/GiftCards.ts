/*
 * Gathers the calls of the gift-card service: browsing, buying, giving to a member, and sharing by
 * link. Answers pass through the readers of the neighbouring modules, so most callers get typed
 * values and not raw JSON. Sharing, cancelling and claiming pair their post with a lookup that can
 * tell from the server's state whether the action took effect. The two makers at the end do
 * similar work for payments: they describe how to list, create and recognise a pending one, so
 * that it can be found again.
 */
import { getInstallId } from '@/config/analytics/getInstallId';
import { answerOr } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumbers, readRecord } from '@/lib/read';
import { hasExpired, readPayInIntent } from '@/money/balance/client/PayInIntent';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { withoutAt } from '@/money/balance/client/WalletTransfers';
import { listTransfers } from '@/money/payments/bank/bankTransfers';

import { giftApi } from './giftApi';
import { readMyGiftCards } from './GiftCard';
import { type GiftQuote, readGiftCatalog, readGiftQuote } from './GiftCatalog';
import { readGiftBankOrder, readGiftPurchase } from './GiftPurchase';
import { readGiftShare, readGiftSharePreview } from './GiftShare';

/**
 * A failed lookup of the install id becomes null, so a share or claim is still sent without it.
 */
const readDeviceId = () => getInstallId().catch(() => null);

/** A refusal is a `GiftError`; an unreachable service is a plain error with a text to show. */
export const GiftCards = {
  catalog: () => giftApi.get('catalog', { read: readGiftCatalog }),
  mine: () => giftApi.get('mine', { read: readMyGiftCards }),
  // The lower-case `usd` and the upper-case `USD` are separate fields of the answer; both are read
  // and must not be merged.
  spendable: async () => readNumbers(await giftApi.get('spendable'), ['usd', 'EUR', 'USD']),
  quote: (productId: string) => giftApi.get(apiPath`products/${productId}/quote`, { read: readGiftQuote }),

  /** Starts a payment in USDC. */
  buy: (productId: string) => giftApi.post(apiPath`products/${productId}/buy`),
  // The request id comes from the caller and is passed on unchanged, here and in `buyWithBalance`.
  buyWithRavud: (productId: string, requestId: string) =>
    giftApi.post(apiPath`products/${productId}/buy-vusdc`, { requestId }, { read: readGiftPurchase }),
  buyWithBalance: (productId: string, payWith: BalanceToken, requestId: string) =>
    giftApi.post(
      apiPath`products/${productId}/buy-balance`,
      { requestId, payWith },
      { read: readGiftPurchase },
    ),

  createBankOrder: (productId: string) =>
    giftApi.post(apiPath`products/${productId}/bank-order`, {}, { read: readGiftBankOrder }),
  bankOrders: () => giftApi.get('bank-orders'),
  cancelBankOrder: (id: string) => giftApi.post(apiPath`bank-orders/${id}/cancel`, {}),

  gift: (cardId: string, username: string) =>
    giftApi.post(apiPath`${cardId}/gift`, { toUsername: withoutAt(username).trim() }),
  async share(cardId: string, message: string) {
    const body = { message, deviceId: await readDeviceId() };
    // The lookup takes an open share of the same card with the same message as the one just made.
    // A share without a message reads as undefined, so it is compared as an empty text.
    return answerOr(giftApi.post(apiPath`${cardId}/share`, body, { read: readGiftShare }), async () =>
      (await GiftCards.shares()).find(
        (share) => share.cardId === cardId && share.status === 'open' && (share.message ?? '') === message,
      ),
    );
  },
  shares: () => giftApi.get('shares', { read: (answer) => readList(answer, readGiftShare) }),
  // `code` is compared with the share's `token`, so callers must pass the token and not the code
  // that the giver is shown. A share already listed as withdrawn counts as a successful cancel,
  // also after a refusal.
  cancelShare: (code: string) =>
    answerOr(
      giftApi.post(apiPath`shares/${code}/cancel`, {}),
      async () =>
        (await GiftCards.shares()).find(({ token, status }) => token === code && status === 'withdrawn'),
      { afterRefusal: true },
    ),
  preview: (code: string) => giftApi.get(apiPath`shares/${code}`, { read: readGiftSharePreview }),
  async claim(code: string) {
    const body = { deviceId: await readDeviceId() };
    // When the preview says that this member has claimed the card, an empty object stands for the
    // answer. Undefined means that nothing confirms the claim.
    const answer = await answerOr(giftApi.post(apiPath`shares/${code}/claim`, body), async () =>
      (await GiftCards.preview(code)).claimedByMe ? {} : undefined,
    );
    return readNumbers(answer, ['welcomeVcvq']);
  },
};

/** Each waits for an exact amount of its own, so whoever is shown two for one card may pay both. */
export const giftPayIns = createMaker({
  kind: 'gift-card-pay-in',
  // The pending payments are part of the answer of `mine`, so that route is read again here with
  // another reader.
  list: (_: string, read) =>
    giftApi.get('mine', { read: (mine) => read(readRecord(mine).pendingPayIns, readPayInIntent) }),
  create: GiftCards.buy,
  // It does not say for which card it waits.
  isIt: () => true,
  hasEnded: hasExpired,
});

/** After a lost answer the transfer for a card is shown, and no second one beside it. */
export const giftTransfers = createMaker({
  kind: 'gift-card-transfer',
  // Bank transfers of other kinds are listed too, and `isAwaited` marks the pending gift-card
  // ones. `totalValue` and `kycRequired` are taken from the quote, which gives the result the same
  // `bank`, `order` and `kycRequired` fields as a new bank order.
  list: async ({ product, kycRequired }: Required<Pick<GiftQuote, 'product' | 'kycRequired'>>) =>
    (await listTransfers()).map(({ id, order: { amountEur, causale, ...order }, bank }) => ({
      id,
      isAwaited: order.kind === 'giftcard' && order.status === 'pending',
      createdAt: order.createdAt,
      bank,
      kycRequired,
      order: { faceAmount: amountEur, totalValue: product.totalValue, causale },
    })),
  create: ({ product }) => GiftCards.createBankOrder(product.id),
  textOf: ({ product }) => product.id,
  // A transfer records its amount in euros, so only a card in euros can be compared by amount. A
  // €25 card matches a pending transfer of 25 and not one of 50; for a card in another currency,
  // being awaited is enough.
  isIt: ({ isAwaited, order }, { product }) =>
    isAwaited && (product.currency !== 'EUR' || order.faceAmount === product.faceAmount),
  madeAt: ({ createdAt }) => createdAt,
});

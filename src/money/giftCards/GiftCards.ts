import { getInstallId } from '@/config/analytics/getInstallId';
import { apiPath } from '@/lib/apiPath';
import { readNumbers } from '@/lib/read';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { withoutAt } from '@/money/balance/client/WalletTransfers';

import { readMyGiftCards } from './GiftCard';
import { readGiftCatalog, readGiftQuote } from './GiftCatalog';
import { giftRequest } from './giftRequest';

const readDeviceId = () => getInstallId().catch(() => null);

/** A refusal is a `GiftError`; an unreachable service is a plain error with a text to show. */
export const GiftCards = {
  catalog: async () => readGiftCatalog(await giftRequest.get('catalog')),
  mine: async () => readMyGiftCards(await giftRequest.get('mine')),
  spendable: async () => readNumbers(await giftRequest.get('spendable'), ['usd', 'EUR', 'USD']),
  quote: async (productId: string) =>
    readGiftQuote(await giftRequest.get(apiPath`products/${productId}/quote`)),

  /** Starts a payment in USDC. */
  buy: (productId: string) => giftRequest.post(apiPath`products/${productId}/buy`),
  buyWithRavud: (productId: string, requestId: string) =>
    giftRequest.post(apiPath`products/${productId}/buy-vusdc`, { requestId }),
  buyWithBalance: (productId: string, payWith: BalanceToken, requestId: string) =>
    giftRequest.post(apiPath`products/${productId}/buy-balance`, { requestId, payWith }),

  createBankOrder: (productId: string) => giftRequest.post(apiPath`products/${productId}/bank-order`, {}),
  bankOrders: () => giftRequest.get('bank-orders'),
  cancelBankOrder: (id: string) => giftRequest.post(apiPath`bank-orders/${id}/cancel`, {}),

  gift: (cardId: string, username: string) =>
    giftRequest.post(apiPath`${cardId}/gift`, { toUsername: withoutAt(username).trim() }),
  share: async (cardId: string, message: string) =>
    giftRequest.post(apiPath`${cardId}/share`, { message, deviceId: await readDeviceId() }),
  shares: () => giftRequest.get('shares'),
  cancelShare: (code: string) => giftRequest.post(apiPath`shares/${code}/cancel`, {}),
  preview: (code: string) => giftRequest.get(apiPath`shares/${code}`),
  claim: async (code: string) =>
    readNumbers(await giftRequest.post(apiPath`shares/${code}/claim`, { deviceId: await readDeviceId() }), [
      'welcomeVcvq',
    ]),
};

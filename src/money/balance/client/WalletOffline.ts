import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

import { readPayInIntent } from './PayInIntent';
import { readTokenPackage } from './TokenPackage';
import { WalletError, walletApi } from './walletApi';

export type BalanceToken = 'rAVUD' | 'vCVQ';

export type WalletOfflineBalances = Record<BalanceToken, number>;

/** The bounds of one top-up, in USDC. */
export interface PayInConfig {
  minAmount: number;
  maxAmount: number;
}

export const DEFAULT_PAY_IN_CONFIG: PayInConfig = { minAmount: 5, maxAmount: 10_000 };

function readPurchase(answer: unknown) {
  const vcvqCredited = readNumber(readRecord(answer).vcvqCredited);
  return vcvqCredited === undefined ? undefined : { vcvqCredited };
}

/** The member's server-side balances, their top-ups and the token packs. Failures are `WalletError`s. */
export const WalletOffline = {
  async config(): Promise<PayInConfig> {
    const { minAmount, maxAmount } = readRecord(await walletApi.get('config'));
    return {
      minAmount: readNumber(minAmount) ?? DEFAULT_PAY_IN_CONFIG.minAmount,
      maxAmount: readNumber(maxAmount) ?? DEFAULT_PAY_IN_CONFIG.maxAmount,
    };
  },

  /** An answer without balances leaves them undetermined, which is not zero. */
  async balances(): Promise<WalletOfflineBalances | undefined> {
    const answer = await walletApi.get('balances');
    return answer == null ? undefined : readNumbers(answer, ['rAVUD', 'vCVQ']);
  },

  createPayIn: (amount: number) => walletApi.post('payin', { amount }),
  payIns: async (read = readList) => read(readRecord(await walletApi.get('payin')).intents, readPayInIntent),
  cancelPayIn: (id: string) => walletApi.post(apiPath`payin/${id}/cancel`),

  /** Any status but "credited" means that the transaction waits for confirmations. */
  async claimPayIn(id: string, txHash: string) {
    const answer = await walletApi.post(apiPath`payin/${id}/claim`, { txHash });
    return { status: readText(readRecord(answer).status) };
  },

  packages: async () => readList(readRecord(await walletApi.get('packages')).packages, readTokenPackage),

  async quote(packageId: string, coupon?: string) {
    const answer = readRecord(
      await walletApi.get(apiPath`packages/${packageId}/quote`, { params: { coupon: coupon || undefined } }),
    );
    const priceRavud = readNumber(answer.priceRavud);
    // Read as 0, a missing price would offer the pack for nothing and then charge for it.
    if (priceRavud === undefined) throw new WalletError('Errore');
    return { priceRavud, originalPriceRavud: readNumber(answer.originalPriceRavud) ?? priceRavud };
  },

  buyPackage(packageId: string, requestId = randomUuid(), couponCode?: string) {
    const body = { requestId, couponCode: couponCode || undefined };
    return walletApi.post(apiPath`packages/${packageId}/buy`, body, { read: readPurchase });
  },
};

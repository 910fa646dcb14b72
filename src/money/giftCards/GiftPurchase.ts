/*
 * Reads what the service answers to a purchase from a balance and to an order by bank transfer.
 * The two differ in strictness: a purchase is accepted with parts missing, whereas a bank order
 * without payment details is rejected as a whole.
 */
import { readIfRecord, readNumbers, readRecord, readText } from '@/lib/read';
import type { WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { type BankAccount, readBankAccount } from '@/money/payments/bank/BankOrder';

import { type GiftCard, readGiftCard } from './GiftCard';

/** Either may be missing, also after a purchase that went through. */
export interface GiftPurchase {
  balances?: WalletOfflineBalances;
  card?: GiftCard;
}

export interface GiftBankOrder {
  bank: BankAccount;
  /** In euros. The transfer must carry `causale`. */
  order: { faceAmount: number; totalValue: number; causale: string };
  kycRequired: boolean;
}

/**
 * Balances and card are read separately, so a missing card does not lose the new balances.
 */
export const readGiftPurchase = (value: unknown) =>
  readIfRecord(value, (answer): GiftPurchase => ({
    balances: readIfRecord(answer.balances, (amounts) => readNumbers(amounts, ['rAVUD', 'vCVQ'])),
    card: readIfRecord(answer.card, readGiftCard),
  }));

export function readGiftBankOrder(value: unknown): GiftBankOrder | undefined {
  const answer = readRecord(value);
  const bank = readBankAccount(answer.bank);
  const causale = readText(readRecord(answer.order).causale);
  // Without the account or the `causale` nobody could make the transfer correctly, so no partial
  // order is returned.
  if (!bank || !causale) return undefined;
  return {
    bank,
    order: { ...readNumbers(answer.order, ['faceAmount', 'totalValue']), causale },
    kycRequired: answer.kycRequired === true,
  };
}

import { readIfRecord, readNumbers, readRecord, readText } from '@/lib/read';
import type { WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { type BankAccount, readBankAccount } from '@/money/payments/bank/BankOrder';

import { type GiftCard, readGiftCard } from './GiftCard';

/** Either may be missing, also after a purchase that went through. An answer without both tells nothing. */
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

export function readGiftPurchase(value: unknown): GiftPurchase | undefined {
  const answer = readRecord(value);
  const balances = readIfRecord(answer.balances, (amounts) => readNumbers(amounts, ['rAVUD', 'vCVQ']));
  const card = readIfRecord(answer.card, readGiftCard);
  return balances || card ? { balances, card } : undefined;
}

export function readGiftBankOrder(value: unknown): GiftBankOrder | undefined {
  const answer = readRecord(value);
  const bank = readBankAccount(answer.bank);
  const causale = readText(readRecord(answer.order).causale);
  if (!bank || !causale) return undefined;
  return {
    bank,
    order: { ...readNumbers(answer.order, ['faceAmount', 'totalValue']), causale },
    kycRequired: answer.kycRequired === true,
  };
}

import { mapValues } from 'es-toolkit';

import { readId, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';
import { type PayInIntent, readPayInIntent } from '@/money/balance/client/PayInIntent';

const HALF_A_CENT = 0.005;

export interface GiftCard {
  id: string;
  code: string;
  /** "active", "pending_kyc" while an identity check is open, or another status. */
  status: string;
  /** "halloween" for a card of that edition. */
  theme?: string;
  currency: string;
  balance: number;
  /** What the card held when it was issued. */
  paidAmount: number;
  bonusAmount: number;
  /** What is left of each. */
  balancePaid: number;
  balanceBonus: number;
  image?: string;
  expiresAt?: string;
  /** The username of who gave it. */
  giftedFrom?: string;
}

export interface MyGiftCards {
  /** By currency code. */
  balances: Record<string, number>;
  cards: GiftCard[];
  /** Payments in USDC that have not arrived yet. */
  pendingPayIns: PayInIntent[];
}

export function readGiftCard(value: unknown): GiftCard {
  const card = readRecord(value);
  return {
    id: readId(card.id) ?? '',
    ...readTexts(card, ['code', 'status']),
    theme: readText(card.theme),
    currency: readText(card.currency) ?? 'USD',
    ...readNumbers(card, ['balance', 'paidAmount', 'bonusAmount', 'balancePaid', 'balanceBonus']),
    image: readText(card.image),
    expiresAt: readText(card.expiresAt),
    giftedFrom: readText(card.giftedFrom),
  };
}

export function readMyGiftCards(value: unknown): MyGiftCards {
  const { balances, cards, pendingPayIns } = readRecord(value);
  return {
    balances: mapValues(readRecord(balances), (amount) => readNumber(amount) ?? 0),
    cards: readList(cards, readGiftCard),
    pendingPayIns: readList(pendingPayIns, readPayInIntent),
  };
}

export function isUnused(card: Pick<GiftCard, 'status' | 'balance' | 'paidAmount' | 'bonusAmount'>): boolean {
  return (
    card.status === 'active' && Math.abs(card.balance - card.paidAmount - card.bonusAmount) < HALF_A_CENT
  );
}

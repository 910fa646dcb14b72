import { mapValues } from 'es-toolkit';

import { readId, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';

const HALF_A_CENT = 0.005;

export interface GiftCard {
  id: string;
  status: string;
  currency: string;
  balance: number;
  paidAmount: number;
  bonusAmount: number;
  balancePaid: number;
  balanceBonus: number;
}

export interface MyGiftCards {
  /** By currency code. */
  balances: Record<string, number>;
  cards: GiftCard[];
}

function readGiftCard(value: unknown): GiftCard {
  const card = readRecord(value);
  return {
    id: readId(card.id) ?? '',
    status: readText(card.status) ?? '',
    currency: readText(card.currency) ?? 'USD',
    ...readNumbers(card, ['balance', 'paidAmount', 'bonusAmount', 'balancePaid', 'balanceBonus']),
  };
}

export function readMyGiftCards(value: unknown): MyGiftCards {
  const { balances, cards } = readRecord(value);
  return {
    balances: mapValues(readRecord(balances), (amount) => readNumber(amount) ?? 0),
    cards: readList(cards, readGiftCard),
  };
}

export function isUnused(card: Pick<GiftCard, 'status' | 'balance' | 'paidAmount' | 'bonusAmount'>): boolean {
  return (
    card.status === 'active' && Math.abs(card.balance - card.paidAmount - card.bonusAmount) < HALF_A_CENT
  );
}

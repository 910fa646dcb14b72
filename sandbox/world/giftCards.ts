/*
 * Keeps each member's gift cards in euros and lets dollar prices be paid from them and refunded to
 * them. Each read goes through `giftCards`, which expires overdue cards first, so totals, spending
 * and refunds work on active cards alone. Dollar amounts are turned into euros at the ledger's
 * current rate. Cards are changed in place, and `balance` has to stay the sum of `balancePaid` and
 * `balanceBonus`.
 */
import { sumBy } from 'es-toolkit';

import type { GiftCard } from '@/money/giftCards/GiftCard';
import type { GiftProduct } from '@/money/giftCards/GiftCatalog';

import { refuse } from '../kit/refuse.ts';
import { createIds, createMemberState } from '../kit/state.ts';
import { ago, fromNow, hasPassed } from '../kit/time.ts';
import type { Wire } from '../kit/Wire.ts';
import { RATES, roundAmount } from './ledger.ts';
import { photo } from './media.ts';
import { idOf } from './members.ts';

export const CURRENCY = 'EUR';
const VALID_DAYS = 730;

type Card = Wire<GiftCard>;

/**
 * Starts clear of the seeded cards, which have the ids 1 and 2.
 */
export const nextCardId = createIds(101);

/** "QXGS-0101-4F7A-92C1": the same for a card or a link at every start. */
export const giftCode = (id: number) => {
  // Four hex digits worked out from the id alone: id 1 gives 1EEF and 991A, so its code is
  // QXGS-0001-1EEF-991A.
  const group = (factor: number) => ((id * factor) % 0xffff).toString(16).toUpperCase().padStart(4, '0');
  return `QXGS-${String(id).padStart(4, '0')}-${group(7919)}-${group(104_729)}`;
};

/**
 * `details` is spread last and overrides the defaults, so a caller that changes one balance has to
 * set all three.
 */
const fullCard = (id: number, paid: number, bonus = 0, details: Partial<Card> = {}): Card => ({
  id,
  code: giftCode(id),
  status: 'active',
  currency: CURRENCY,
  balance: paid + bonus,
  paidAmount: paid,
  bonusAmount: bonus,
  balancePaid: paid,
  balanceBonus: bonus,
  image: photo('coast-sunset').url,
  expiresAt: fromNow({ days: VALID_DAYS }),
  ...details,
});

const held = createMemberState((memberId) =>
  memberId === idOf('ava')
    ? [
        fullCard(1, 25),
        fullCard(2, 50, 5, {
          status: 'spent',
          balance: 0,
          balancePaid: 0,
          balanceBonus: 0,
          giftedFrom: 'maya',
          image: photo('aurora').url,
          expiresAt: ago({ days: -300 }),
        }),
      ]
    : [],
);

/** Nobody ends a card but its time. What was left on it is lost. */
export function giftCards(memberId: number) {
  const cards = held(memberId);
  // Only an active card can expire; a spent one keeps its status. The balance stays on the record,
  // but `activeCards` no longer counts it.
  for (const card of cards)
    if (card.status === 'active' && hasPassed(card.expiresAt)) card.status = 'expired';
  return cards;
}

/** Gives the member a card of the store. */
export function issueCard(memberId: number, product: Wire<GiftProduct>, details?: Partial<Card>) {
  const card = fullCard(nextCardId(), product.faceAmount, product.bonusAmount, {
    image: product.image,
    ...details,
  });
  giftCards(memberId).unshift(card);
  return card;
}

const activeCards = (memberId: number) => giftCards(memberId).filter(({ status }) => status === 'active');

export const totalOf = (memberId: number) => sumBy(activeCards(memberId), ({ balance }) => balance);

/** What was paid for goes first, on every card, and the bonuses last. */
export function spendGiftCards(memberId: number, dollars: number) {
  // At the usual rate of 1.08, 27 dollars are 25 euros.
  let due = roundAmount(dollars / RATES.EUR);
  // Checked before a card is touched, so that no payment is taken in part.
  if (due > totalOf(memberId)) refuse(400, 'BALANCE_NOT_ENOUGH');
  const cards = activeCards(memberId);
  // The parts are the outer loop, so no bonus is used while another card has paid money. With
  // cards of 25 and 50 + 5, a charge of 77 takes 25, 50 and then 2 of the bonus. An emptied card
  // stays active, which lets a refund fill it again.
  for (const part of ['balancePaid', 'balanceBonus'] as const) {
    for (const card of cards) {
      const taken = Math.min(due, card[part]);
      card[part] = roundAmount(card[part] - taken);
      card.balance = roundAmount(card.balance - taken);
      due = roundAmount(due - taken);
    }
  }
}

/** Fills the cards up again, the bonuses first. What is more than they held makes a new one. */
export function refundToGiftCards(memberId: number, dollars: number) {
  let due = roundAmount(dollars / RATES.EUR);
  for (const card of activeCards(memberId)) {
    const parts = [
      ['balanceBonus', card.bonusAmount],
      ['balancePaid', card.paidAmount],
    ] as const;
    // A card of 50 + 5 with 40 + 0 left takes 15 of a refund of 20: 5 as bonus, then 10 as paid.
    for (const [part, full] of parts) {
      const given = Math.min(due, full - card[part]);
      card[part] = roundAmount(card[part] + given);
      card.balance = roundAmount(card.balance + given);
      due = roundAmount(due - given);
    }
  }
  // The other 5 become a new card, all of it paid money, with a full term of its own.
  if (due > 0) giftCards(memberId).push(fullCard(nextCardId(), due));
}

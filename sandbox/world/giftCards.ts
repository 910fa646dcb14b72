import { refuse } from '../kit/refuse.ts';
import { createMemberState } from '../kit/state.ts';
import { RATES, roundAmount } from './ledger.ts';
import { idOf } from './members.ts';

export const CURRENCY = 'EUR';

const fullCard = (id: number, amount: number) => ({
  id,
  status: 'active',
  currency: CURRENCY,
  balance: amount,
  paidAmount: amount,
  bonusAmount: 0,
  balancePaid: amount,
  balanceBonus: 0,
});

export const giftCards = createMemberState((memberId) => (memberId === idOf('ava') ? [fullCard(1, 25)] : []));

export const totalOf = (memberId: number) =>
  giftCards(memberId).reduce((total, { balance }) => total + balance, 0);

export function spendGiftCards(memberId: number, dollars: number) {
  let due = roundAmount(dollars / RATES.EUR);
  if (due > totalOf(memberId)) refuse(400, 'BALANCE_NOT_ENOUGH');
  for (const card of giftCards(memberId)) {
    const taken = Math.min(due, card.balance);
    card.balance = roundAmount(card.balance - taken);
    card.balancePaid = Math.min(card.balancePaid, card.balance);
    due -= taken;
  }
}

/** Fills the cards up again in the order in which they were spent. What is more than they held makes a new one. */
export function refundToGiftCards(memberId: number, dollars: number) {
  const cards = giftCards(memberId);
  let due = roundAmount(dollars / RATES.EUR);
  for (const card of cards) {
    const given = Math.min(due, card.paidAmount + card.bonusAmount - card.balance);
    card.balance = roundAmount(card.balance + given);
    card.balancePaid = Math.min(card.balance, card.paidAmount);
    due = roundAmount(due - given);
  }
  if (due > 0) cards.push(fullCard(cards.length + 1, due));
}

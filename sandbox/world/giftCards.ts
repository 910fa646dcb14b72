import { refuse } from '../kit/refuse.ts';
import { createMemberState } from '../kit/state.ts';
import { RATES, roundAmount } from './ledger.ts';
import { idOf } from './members.ts';

export const CURRENCY = 'EUR';

export const giftCards = createMemberState((memberId) =>
  memberId === idOf('ava')
    ? [
        {
          id: 1,
          status: 'active',
          currency: CURRENCY,
          balance: 25,
          paidAmount: 25,
          bonusAmount: 0,
          balancePaid: 25,
          balanceBonus: 0,
        },
      ]
    : [],
);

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

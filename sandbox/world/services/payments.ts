import type { Fields } from '../../kit/fields.ts';
import { refundToGiftCards, spendGiftCards } from '../giftCards.ts';
import { credit, debit, RATES } from '../ledger.ts';
import { inRavud, toCents } from '../purchases.ts';

const PAY_CODES = ['USDC', 'QVR', 'GIFT'] as const;

/** What was taken from a member, to be given back in the same way. */
export interface Charge {
  payWith: (typeof PAY_CODES)[number];
  amount: number;
}

interface Receipt {
  kind: 'corveat' | 'corvx';
  ref: string;
}

const tokenOf = (payWith: Charge['payWith']) => (payWith === 'QVR' ? 'vCVQ' : 'rAVUD');

export const payWithOf = (body: Fields) => body.oneOf('payWith', PAY_CODES);

/** Refuses when the balance does not cover it. */
export function chargeEur(memberId: number, eur: number, payWith: Charge['payWith']): Charge {
  const dollars = eur * RATES.EUR;
  const amount = toCents(payWith === 'QVR' ? dollars / RATES.VCVQ : dollars);
  if (payWith === 'GIFT') spendGiftCards(memberId, amount);
  else debit(memberId, { kind: 'spend', label: 'order', token: tokenOf(payWith), amount });
  return { payWith, amount };
}

/** Gives a charge back, or a part of it. */
export function refundCharge(
  memberId: number,
  { payWith, amount }: Charge,
  { kind, ref }: Receipt,
  part = 1,
) {
  const due = toCents(amount * part);
  if (due <= 0) return;
  if (payWith === 'GIFT') refundToGiftCards(memberId, due);
  else
    credit(memberId, {
      kind: 'sale',
      sale: { kind, ref, refund: true, status: 'refunded' },
      token: tokenOf(payWith),
      amount: due,
    });
}

/** Pays a courier or a driver. */
export const payEarnings = (memberId: number, eur: number, { kind, ref }: Receipt) =>
  credit(memberId, {
    kind: 'sale',
    sale: { kind, ref, status: 'completed' },
    token: 'rAVUD',
    amount: inRavud(eur),
  });

/*
 * Charges a fan for a purchase from a creator and records the payment. `payCreator` checks the
 * token and the creator, then lets `sendToCreator` move the money before `deliver` runs.
 * `sendToCreator` makes no such checks itself, so a direct caller must make them first.
 */
import type { Fields } from '../kit/fields.ts';
import { once } from '../kit/once.ts';
import { refuse } from '../kit/refuse.ts';
import { now } from '../kit/time.ts';
import { creatorOf, fanPayments, FANS_SETTINGS, type FanPayment } from './creators.ts';
import { RATES, sendMoney } from './ledger.ts';
import { getMember, type Member } from './members.ts';

/**
 * Takes the percentage off and rounds to two decimals in one step: 9.99 less 15 percent is 849.15,
 * rounded to 849, so 8.49. With 0 percent it just rounds.
 */
export const lessPercent = (amount: number, percent: number) => Math.round(amount * (100 - percent)) / 100;

export const inToken = (eur: number, token: string) =>
  token === 'vCVQ'
    ? lessPercent((eur * RATES.EUR) / RATES.VCVQ, FANS_SETTINGS.vcvqDiscountPct)
    : lessPercent(eur * RATES.EUR, 0);

export const creatorPart = (amount: number) => lessPercent(amount, FANS_SETTINGS.commissionPct);

type FanPurchase = Pick<FanPayment, 'creatorId' | 'kind' | 'grossEur' | 'postId'>;

export function sendToCreator(fan: Member, purchase: FanPurchase, token: string) {
  const { creatorId, kind, grossEur } = purchase;
  const amount = inToken(grossEur, token);
  const fee = amount - creatorPart(amount);
  sendMoney(fan, getMember(creatorId), { kind: 'fans', fans: { kind }, token, amount, fee });
  fanPayments().unshift({ ...purchase, fanId: fan.id, token, createdAt: now() });
}

/** Moves the money and runs `deliver`, once for each request id. */
export function payCreator(
  fan: Member,
  body: Fields,
  purchase: FanPurchase,
  deliver?: (token: string) => void,
) {
  const { creatorId } = purchase;
  const token = body.oneOf('token', ['rAVUD', 'vCVQ']);
  if (creatorId === fan.id) refuse(400, 'FANS_SELF');
  if (creatorOf(creatorId).status !== 'active') refuse(400, 'FANS_NOT_CREATOR');

  // The fan's id is part of the key, so two fans may use the same request id.
  return once(['fans', fan.id, body.text('requestId')], () => {
    sendToCreator(fan, purchase, token);
    deliver?.(token);
    return { data: { ok: true } };
  });
}

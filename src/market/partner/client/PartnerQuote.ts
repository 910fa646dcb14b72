import { isRecord, readNumber, readRecord } from '@/lib/read';

import { type PartnerOrder, readPartnerOrder } from './PartnerOrder';

/** "QVR" takes from the vCVQ balance, "USDC" from the rAVUD balance, and "GIFT" from the gift cards. */
export const PARTNER_PAY_TOKENS = ['QVR', 'USDC', 'GIFT'] as const;

export type PartnerPayToken = (typeof PARTNER_PAY_TOKENS)[number];

export type PartnerAmounts = Partial<Record<PartnerPayToken, number>>;

/** An order that is priced and not yet paid. Its id is the one that is paid. */
export interface PartnerQuote extends PartnerOrder {
  /** What each way to pay would take, the service fee included. */
  amounts: PartnerAmounts;
  /** What the member has, as the server counts it. */
  balances: PartnerAmounts;
}

function readAmounts(value: unknown): PartnerAmounts {
  const raw = readRecord(value);
  const known = PARTNER_PAY_TOKENS.flatMap((token) => {
    const amount = readNumber(raw[token]);
    return amount === undefined ? [] : [[token, amount] as const];
  });
  return Object.fromEntries(known);
}

export function readPartnerQuote(value: unknown): PartnerQuote | undefined {
  const order = readPartnerOrder(value);
  if (!order || !isRecord(value)) return undefined;
  return { ...order, amounts: readAmounts(value.amounts), balances: readAmounts(value.balances) };
}

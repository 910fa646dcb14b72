import type Big from 'big.js';

import { parseAmount } from '@/lib/amount';

const FEE_RATE = 0.01;

export interface Quote {
  amount: Big;
  fee: Big;
  receive: Big;
}

export const exceeds = (typed: string, available: number | undefined) =>
  available !== undefined && Boolean(parseAmount(typed)?.gt(available));

/** Undefined unless the text is a positive amount between `minimum` and the balance. */
export function quoteAfterFee(typed: string, available: number, minimum = 0): Quote | undefined {
  const amount = parseAmount(typed);
  if (!amount?.gt(0) || amount.lt(minimum) || amount.gt(available)) return undefined;
  const fee = amount.times(FEE_RATE);
  return { amount, fee, receive: amount.minus(fee) };
}

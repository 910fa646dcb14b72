import type Big from 'big.js';

import { getPack } from '@/i18n/usePack';
import { isUnclearPrice, parseAmount, toDecimalText } from '@/lib/amount';
import { balanceStrings } from '@/money/balance/balanceStrings';

const FEE_RATE = 0.01;

export interface Quote {
  amount: Big;
  fee: Big;
  receive: Big;
}

/** "1,000" may be meant as a thousand. The most that can be sent, as the "Max" button writes it, is clear. */
export const isUnclear = (typed: string, most = 0) => isUnclearPrice(typed) && typed !== toDecimalText(most);

/** What to say under the field. */
export function amountProblem(typed: string, available: number | undefined, notEnough: string) {
  if (available !== undefined && parseAmount(typed)?.gt(available)) return notEnough;
  return isUnclear(typed, available) ? getPack(balanceStrings).walletAmountDecimals : undefined;
}

/** Undefined unless the text is a clear, positive amount between `minimum` and the balance. */
export function quoteAfterFee(typed: string, available: number, minimum = 0): Quote | undefined {
  const amount = parseAmount(typed);
  if (!amount?.gt(0) || amount.lt(minimum) || amount.gt(available)) return undefined;
  if (isUnclear(typed, available)) return undefined;
  const fee = amount.times(FEE_RATE);
  return { amount, fee, receive: amount.minus(fee) };
}

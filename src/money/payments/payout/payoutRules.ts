import Big from 'big.js';

import { isAddr } from '@/core/format/walletAddresses';
import type { CoinPrice } from '@/core/store/slices/bankingSlice';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { isUnclearPrice, parseAmount, toDecimalText } from '@/lib/amount';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { InternalUser } from '@/money/banking/getIntenalUser';

import type { PayoutStrings } from './payoutStrings';

export const TO_MEMBER = 0;
export const TO_WALLET = 1;
export type RecipientKind = typeof TO_MEMBER | typeof TO_WALLET;

/** Type 0 takes any amount above nothing; every other type has a minimum. */
export const ANY_AMOUNT_TYPE = 0;
export const STANDARD_TYPE = 1;

const MINIMUM_USD = 10;
const MAX_DECIMALS = 8;
const MEMBER_FEE_RATE = '0.005';
const OUTSIDE_FEE_RATE = '0.01';
const DOLLAR_TOKENS = new Set(['USDT', 'ZURED']);
const PRICED_TOKENS = new Set(['QVR', 'ETH', 'PEPE', 'BTC']);
const BITCOIN_ADDRESS = /^(bc1[a-z\d]{25,87}|BC1[A-Z\d]{25,87}|[13][a-km-zA-HJ-NP-Z1-9]{25,34})$/;

export interface PayoutDraft {
  /** In capitals, as the server names it. */
  token: string;
  /** As typed. */
  amount: string;
  selectedWallet: RecipientKind;
  member?: InternalUser;
  address: string;
}

export const tokenName = (token: string) => (token === 'QVR' ? 'vCVQ' : token);

/** 0 for what is no amount. */
export const amountOf = (typed: string) => parseAmount(typed) ?? new Big(0);

const FINE_TOKENS = new Set(['BTC', 'ETH']);
const decimalsOf = (token: string) => (FINE_TOKENS.has(token) ? MAX_DECIMALS : 2);

export const outsideFeeOf = ({ amount }: Pick<PayoutDraft, 'amount'>) =>
  amountOf(amount).times(OUTSIDE_FEE_RATE);

/** Without a price there is no minimum to name, and the server decides. */
function minimumOf(token: string, prices: readonly CoinPrice[]): number | undefined {
  if (DOLLAR_TOKENS.has(token)) return MINIMUM_USD;
  const rate = PRICED_TOKENS.has(token) ? prices.find(({ code }) => code === token)?.rate : undefined;
  return rate ? MINIMUM_USD / rate : undefined;
}

/** Why the payout cannot be made, if there is a reason. */
export function payoutRefusal(
  draft: PayoutDraft,
  type: number,
  prices: readonly CoinPrice[],
  s: PayoutStrings,
): string | undefined {
  const amount = amountOf(draft.amount);
  const token = tokenName(draft.token);
  const minimum = type === ANY_AMOUNT_TYPE ? undefined : minimumOf(draft.token, prices);
  if (!FINE_TOKENS.has(draft.token) && isUnclearPrice(draft.amount))
    return getPack(balanceStrings).walletAmountDecimals;
  if (amount.lte(0)) return s.notPositive;
  if (minimum && amount.lt(minimum))
    return fill(s.belowMinimum, { token, minimum: new Big(minimum).toFixed() });

  if (draft.selectedWallet === TO_MEMBER) return draft.member ? undefined : s.noMember;
  const isAddress = token === 'BTC' ? BITCOIN_ADDRESS.test(draft.address) : isAddr(draft.address);
  return isAddress ? undefined : fill(s.badAddress, { token });
}

/**
 * The fee and what arrives, as the summary prints them: an outside fee rounded, and the total to add up with it.
 * `outsideFee` counts for a wallet only.
 */
export function payoutFigures(token: string, typed: string, recipient: RecipientKind, outsideFee: number) {
  const decimals = decimalsOf(token);
  const fee =
    recipient === TO_MEMBER ? amountOf(typed).times(MEMBER_FEE_RATE) : new Big(outsideFee).round(decimals);
  return {
    fee: recipient === TO_MEMBER ? toDecimalText(fee, MAX_DECIMALS) : fee.toFixed(decimals),
    total: amountOf(typed).minus(fee).toFixed(decimals),
  };
}

import Big from 'big.js';

import type { CoinPrice } from '@/core/store/slices/bankingSlice';
import { fill } from '@/i18n/fill';
import { parseAmount, toDecimalText } from '@/lib/amount';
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
const FEE_RATES = { [TO_MEMBER]: '0.005', [TO_WALLET]: '0.01' };
const DOLLAR_TOKENS = new Set(['USDT', 'ZURED']);
const PRICED_TOKENS = new Set(['QVR', 'ETH', 'PEPE', 'BTC']);
const BITCOIN_ADDRESS = /^(bc1[a-z\d]{25,87}|BC1[A-Z\d]{25,87}|[13][a-km-zA-HJ-NP-Z1-9]{25,34})$/;
const EVM_ADDRESS = /^0x[\da-fA-F]{40}$/;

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

export const feeOf = (typed: string, recipient: RecipientKind) => amountOf(typed).times(FEE_RATES[recipient]);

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
  if (amount.lte(0)) return s.notPositive;
  if (minimum && amount.lt(minimum))
    return fill(s.belowMinimum, { token, minimum: new Big(minimum).toFixed() });

  if (draft.selectedWallet === TO_MEMBER) return draft.member ? undefined : s.noMember;
  return (token === 'BTC' ? BITCOIN_ADDRESS : EVM_ADDRESS).test(draft.address)
    ? undefined
    : fill(s.badAddress, { token });
}

/** The fee and what arrives, as the summary prints them. `outsideFee` counts for a wallet only. */
export function payoutFigures(token: string, typed: string, recipient: RecipientKind, outsideFee: number) {
  const decimals = token === 'BTC' ? MAX_DECIMALS : 2;
  const fee = recipient === TO_MEMBER ? feeOf(typed, TO_MEMBER) : new Big(outsideFee);
  return {
    fee: recipient === TO_MEMBER ? toDecimalText(fee, MAX_DECIMALS) : fee.toFixed(decimals),
    total: amountOf(typed).minus(fee).toFixed(decimals),
  };
}

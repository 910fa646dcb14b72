/*
 * Puts wallet errors into words for the member. Two tables map server codes to keys of the balance
 * strings, one for coupons and one for transfers, and the text is taken from the language pack at
 * the moment of the call, so the functions work outside components too.
 */
import { codeText } from '@/core/http/codeText';
import { plainWords } from '@/core/sending/plainWords';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';

import { balanceStrings, type BalanceStrings } from './balanceStrings';

/**
 * The compiler checks the string keys on the right, but not the codes on the left: a misspelt code
 * simply never matches.
 */
type ErrorTable = Record<string, keyof BalanceStrings>;

const COUPON_ERRORS: ErrorTable = {
  COUPON_INVALID: 'walletCouponInvalid',
  COUPON_EXPIRED: 'walletCouponExpired',
  COUPON_NOT_YET_VALID: 'walletCouponNotYet',
  COUPON_EXHAUSTED: 'walletCouponExhausted',
  COUPON_NOT_FOR_PACKAGE: 'walletCouponNotForPackage',
  COUPON_MIN_PRICE: 'walletCouponMinPrice',
  COUPON_ALREADY_USED: 'walletCouponUsed',
};

const TRANSFER_ERRORS: ErrorTable = {
  VCVQ_VESTING_LOCKED: 'walletVcvqLockedErr',
  INSUFFICIENT_BALANCE: 'walletNotEnoughErr',
  BALANCE_NOT_ENOUGH: 'walletNotEnoughErr',
  RECIPIENT_NOT_FOUND: 'walletRecipientErr',
  SELF_TRANSFER: 'walletSelfErr',
  LIMIT_EXCEEDED: 'walletLimitErr',
  DAILY_LIMIT: 'walletDailyLimitErr',
  INVALID_AMOUNT: 'walletAmountErr',
  TRANSFERS_DISABLED: 'walletDisabledErr',
};

/**
 * Has no general wording to fall back on, so a caller must be ready for an error that yields no
 * text.
 */
export const couponError = (error: unknown) =>
  codeText(error, getPack(balanceStrings), COUPON_ERRORS, 'within');

/** Why a transfer or a name lookup failed. */
export function errText(error: unknown): string {
  // `LIMIT_EXCEEDED` gives the limit text from the table, while a code that isn't listed ends in
  // `plainWords`, so there is a string either way.
  return codeText(error, getPack(balanceStrings), TRANSFER_ERRORS, 'within') ?? plainWords(error);
}

export function alertWalletError(message: string) {
  showAlert({ title: getPack(balanceStrings).walletError, message });
}

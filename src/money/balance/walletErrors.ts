import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';

import { balanceStrings, type BalanceStrings } from './balanceStrings';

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
  RECIPIENT_NOT_FOUND: 'walletRecipientErr',
  SELF_TRANSFER: 'walletSelfErr',
  LIMIT_EXCEEDED: 'walletLimitErr',
  DAILY_LIMIT: 'walletDailyLimitErr',
  INVALID_AMOUNT: 'walletAmountErr',
  TRANSFERS_DISABLED: 'walletDisabledErr',
};

/** A code may stand anywhere in the service's text, and the first row that fits wins. */
export const matchCode = <Key>(table: Record<string, Key>, code: string) =>
  Object.entries(table).find(([known]) => code.includes(known))?.[1];

function textIn(table: ErrorTable, code: string): string | undefined {
  const key = matchCode(table, code);
  return key && getPack(balanceStrings)[key];
}

export const codeOf = (error: unknown) => readFailure(error).message;

export const couponError = (code: string) => textIn(COUPON_ERRORS, code);

/** Why a transfer or a name lookup failed. */
export function errText(error: unknown): string {
  const code = codeOf(error);
  return textIn(TRANSFER_ERRORS, code) ?? (code || getPack(balanceStrings).walletError);
}

export function alertWalletError(message: string) {
  showAlert({ title: getPack(balanceStrings).walletError, message });
}

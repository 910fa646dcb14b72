/*
 * Turns a failed bank transfer call into a sentence for the member: the known codes are tried
 * first, then the coupon errors, then a general text.
 */
import { codeText } from '@/core/http/codeText';
import { couponError } from '@/money/balance/walletErrors';

import type { BankStrings } from './bankStrings';

/**
 * Gives keys instead of sentences, so the words come from whichever pack the caller hands in.
 * Several codes may lead to the same key.
 */
const TEXTS: Record<string, keyof BankStrings> = {
  UNREACHABLE: 'btoErrUnreachable',
  BANK_TRANSFER_UNAVAILABLE: 'btoErrUnavailable',
  BANK_ORDER_TOO_MANY_PENDING: 'btoErrTooMany',
  BANK_ORDER_AMOUNT_INVALID: 'btoErrAmount',
  BANK_ORDER_NOT_CANCELLABLE: 'btoErrNotCancellable',
  BANK_ORDER_TEST: 'btoErrTest',
  BANK_ORDER_NOT_NEEDED: 'btoErrNotNeeded',
  BANK_ORDER_ITEM_UNAVAILABLE: 'btoErrItem',
  BANK_ORDER_SERVICE_UNAVAILABLE: 'btoErrUnreachable',
  BANK_ORDER_KIND_INVALID: 'btoErrUnavailable',
  BANK_ORDER_RETRY: 'btoErrGeneric',
  ADDRESS_REQUIRED: 'btoErrItem',
  STORE_NOT_VERIFIED: 'btoErrStore',
  AIS_DISABLED: 'btoErrUnavailable',
  AIS_NOT_READY: 'btoErrItem',
};

export function bankOrderErrorText(error: unknown, s: BankStrings): string {
  return codeText(error, s, TEXTS, 'within') ?? couponError(error) ?? s.btoErrGeneric;
}

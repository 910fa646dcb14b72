/*
 * Turns a failed push into a sentence for the member: `codeText` looks for a known code within the
 * error, and the generic text stands in when it finds none.
 */
import { codeText } from '@/core/http/codeText';
import type { StringsOf } from '@/i18n/definePack';

import type { pushStrings } from './pushStrings';

/** The first that the service's text contains wins. */
const TEXTS = {
  INSUFFICIENT_BALANCE: 'zpushErrBalance',
  VCVQ_VESTING_LOCKED: 'zpushErrBalance',
  STORE_NOT_VERIFIED: 'zpushErrStore',
  PAYMENT_UNAVAILABLE: 'zpushErrPayment',
  PAYMENT_PENDING: 'zpushErrPending',
  PUSH_DAILY_LIMIT: 'zpushErrDaily',
  PUSH_NO_CREDITS: 'zpushErrCredits',
  PUSH_NO_LINKS: 'zpushErrLinks',
  PUSH_TITLE_INVALID: 'zpushErrTitle',
  PUSH_BODY_INVALID: 'zpushErrBody',
  PUSH_STORE_SUSPENDED: 'zpushErrSuspended',
} as const;

/**
 * A locked vesting balance deliberately reads the same as an insufficient one.
 */
export const pushErrorText = (error: unknown, strings: StringsOf<typeof pushStrings>) =>
  codeText(error, strings, TEXTS, 'within') ?? strings.zpushErrGeneric;

/*
 * Gives card payment failures their own error class and turns any error into a text for the buyer.
 * Several codes share one text, as they all amount to the service being out of reach.
 */
import { CodedError } from '@/core/http/CodedError';
import { codeText } from '@/core/http/codeText';
import { codeOf } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';

import { cardPayStrings } from './cardPayStrings';

/** Its message is the service's code or sentence. */
export class StripeError extends CodedError {
  override name = 'StripeError';
}

const TEXTS = {
  STRIPE_STORE_NOT_ENABLED: 'spErrStore',
  STRIPE_AMOUNT_INVALID: 'spErrAmount',
  STRIPE_UNAVAILABLE: 'spErrUnreachable',
  STRIPE_KIND_INVALID: 'spErrUnreachable',
  BANK_ORDER_TEST: 'spErrUnreachable',
  UNREACHABLE: 'spErrUnreachable',
} as const;

export function stripeErrorText(error: unknown, strings: StringsOf<typeof cardPayStrings>): string {
  const said = codeOf(error);
  // Without a text for the code, anything with a space in it is taken for a sentence and shown as
  // it is. A bare code gives way to the general message.
  return codeText(said, strings, TEXTS) ?? (/\s/.test(said) ? said : strings.spErr);
}

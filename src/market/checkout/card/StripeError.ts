import { CodedError } from '@/core/http/CodedError';
import { codeOf } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { lookUp } from '@/i18n/lookUp';

import { cardPayStrings } from './cardPayStrings';

/** Its message is the service's code or sentence. */
export class StripeError extends CodedError {
  override name = 'StripeError';
}

export function stripeErrorText(error: unknown, strings: StringsOf<typeof cardPayStrings>): string {
  const said = codeOf(error);
  const texts = {
    STRIPE_STORE_NOT_ENABLED: strings.spErrStore,
    STRIPE_AMOUNT_INVALID: strings.spErrAmount,
    STRIPE_UNAVAILABLE: strings.spErrUnreachable,
    STRIPE_KIND_INVALID: strings.spErrUnreachable,
    BANK_ORDER_TEST: strings.spErrUnreachable,
    UNREACHABLE: strings.spErrUnreachable,
  };
  return lookUp(texts, said) ?? (/\s/.test(said) ? said : strings.spErr);
}

import { readFailure } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { lookUp } from '@/i18n/lookUp';
import { readRecord, readText } from '@/lib/read';
import { readRefusal } from '@/market/checkout/client/CheckoutError';
import { readServerText } from '@/market/product/readServerText';

import { cardPayStrings } from './cardPayStrings';

/** Its message is the service's code or sentence. */
export class StripeError extends Error {
  override name = 'StripeError';
  readonly code: string;
  /** 0 when no answer came. */
  readonly status: number;

  constructor(code: string, status = 0) {
    super(code);
    this.code = code;
    this.status = status;
  }
}

export function toStripeError(cause: unknown): StripeError {
  const { status, body } = readFailure(cause);
  if (status === undefined || status >= 500) return new StripeError('UNREACHABLE', status);
  const said = readServerText(body.error ?? body.message) ?? readText(readRecord(cause).message);
  return new StripeError(said ?? 'ERROR', status);
}

export function stripeErrorText(error: unknown, strings: StringsOf<typeof cardPayStrings>): string {
  const { code, message } = readRefusal(error);
  const said = code || message;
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

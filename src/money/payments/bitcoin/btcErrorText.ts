import { codeText } from '@/core/http/codeText';
import { codeOf } from '@/core/http/readFailure';

import type { BtcStrings } from './btcStrings';

const TEXTS: Record<string, keyof BtcStrings> = {
  BTC_UNAVAILABLE: 'btcErrUnavailable',
  UNREACHABLE: 'btcErrUnavailable',
  BTC_AMOUNT_INVALID: 'btcErrAmount',
  BTC_DAILY_LIMIT: 'btcErrLimit',
  BTC_MONTHLY_LIMIT: 'btcErrLimit',
  BTC_TOO_MANY_OPEN: 'btcErrTooMany',
  BTC_KYC_REQUIRED: 'btcErrKyc',
  KYC_REQUIRED: 'btcErrKyc',
  BTC_METHOD_UNAVAILABLE: 'btcErrMethod',
};

/** Codes match exactly. A text with a blank in it is the server's own message. */
export function btcErrorText(error: unknown, s: BtcStrings): string {
  const code = codeOf(error);
  return codeText(code, s, TEXTS) ?? (/\s/.test(code) ? code : s.btcErrGeneric);
}

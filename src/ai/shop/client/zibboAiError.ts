/*
 * Turns a failure into a text for the member. A known code inside the error's code picks the
 * string; without one, `accountRefusal` may answer, and the general text comes last.
 */
import { accountRefusal } from '@/ai/kit/accountRefusal';
import type { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { codeOf } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';

import { type AiPdfLimits, DEFAULT_PDF_LIMITS } from './AiStoreStatus';

/** The first code that the service's text contains decides. */
const ERROR_KEYS = [
  ['AIS_DISABLED', 'disabled'],
  ['AIS_NOT_CONFIGURED', 'notConfigured'],
  ['AIS_BUDGET', 'budgetReached'],
  ['AIS_LIMIT', 'errLimit'],
  ['AIS_BUSY', 'errBusy'],
  ['AIS_IMAGE_BLOCKED', 'errImageBlocked'],
  ['AIS_BLOCKED', 'errBlockedText'],
  ['AIS_IMAGE_FAILED', 'errImage'],
  ['AIS_PHYSICAL_NEEDS_PHOTO', 'needsPhoto'],
  ['AIS_BALANCE_LOW', 'balanceLow'],
  ['AIS_PAYMENT_FAILED', 'errPayment'],
  ['AIS_WALLET_NOT_SUPPORTED', 'errPayment'],
  ['AIS_PRICE_UNAVAILABLE', 'errPayment'],
  ['AIS_PDF_INVALID', 'errPdfInvalid'],
  ['AIS_PDF_TOO_BIG', 'errPdfTooBig'],
  ['LIMIT_FILE_SIZE', 'errPdfTooBig'],
  ['AIS_PDF_TOO_MANY_PAGES', 'errPdfPages'],
] as const;

export function zibboAiError(
  error: unknown,
  strings: StringsOf<typeof zibboAiStrings>,
  { maxMb, maxPages }: AiPdfLimits = DEFAULT_PDF_LIMITS,
): string {
  const code = codeOf(error);
  // The code only has to contain the known one, so details around it do no harm.
  const key = ERROR_KEYS.find(([known]) => code.includes(known))?.[1];
  if (!key) return accountRefusal(error) ?? strings.errGeneric;
  // The limits are offered to whichever text was picked. A caller that passes none gets 25 MB and
  // 40 pages, the defaults.
  return fill(strings[key], { mb: maxMb, pages: maxPages });
}

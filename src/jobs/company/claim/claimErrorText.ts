/*
 * Turns a failed call into words for the member, looking up the failure's code in the claim's own
 * texts before falling back to the general CorvIn ones.
 */
import { readFailure } from '@/core/http/readFailure';
import { lookUp } from '@/i18n/lookUp';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';

import type { ClaimStrings } from './claimStrings';

export const claimErrorText = (strings: CorvInStrings, claimTexts: ClaimStrings, error: unknown): string =>
  lookUp(claimTexts, readFailure(error).code ?? '') ?? corvinErrorText(strings, error);

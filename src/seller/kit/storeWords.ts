import { codeText } from '@/core/http/codeText';
import { isGone } from '@/core/http/isGone';
import { serverWords } from '@/core/http/serverWords';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';

import { sellerStrings } from './sellerStrings';

/**
 * For those who have left the store's team meanwhile, or have another role, and for what a colleague has deleted.
 * Another try would end the same.
 */
export const teamWords = (error: unknown): string | undefined =>
  codeText(error, getPack(sellerStrings), { NOT_ALLOWED: 'notAllowed' }) ??
  (isGone(error) ? getStrings().noLongerAvailable : undefined);

/** The server's own words for a refusal in a store. */
export const storeWords = (error: unknown): string | undefined => serverWords(error) ?? teamWords(error);

import { codeText } from '@/core/http/codeText';
import { serverWords } from '@/core/http/serverWords';
import { getPack } from '@/i18n/usePack';

import { sellerStrings } from './sellerStrings';

/** For those who have left the store's team meanwhile, or have another role. */
export const roleWords = (error: unknown): string | undefined =>
  codeText(error, getPack(sellerStrings), { NOT_ALLOWED: 'notAllowed' });

/** The server's own words for a refusal in a store. */
export const storeWords = (error: unknown): string | undefined => serverWords(error) ?? roleWords(error);

import { codeText } from '@/core/http/codeText';
import { serverWords } from '@/core/http/serverWords';
import { getPack } from '@/i18n/usePack';

import { sellerStrings } from './sellerStrings';

/** The server's own words for a refusal in a store, where it also refuses those who have left its team meanwhile. */
export const storeWords = (error: unknown): string | undefined =>
  serverWords(error) ?? codeText(error, getPack(sellerStrings), { NOT_ALLOWED: 'notAllowed' });

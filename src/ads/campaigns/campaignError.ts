import { readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { getPack } from '@/i18n/usePack';

import { campaignStrings } from './campaignStrings';

/** What a refused change says: the server's own words, all of them. */
export function campaignError(error: unknown): string {
  const { errorOccurred, errorRetry } = getPack(campaignStrings);
  const { status, body, serverMessage } = readFailure(error);
  if (status === undefined) return errorRetry;
  return Array.isArray(body.message) ? body.message.join(', ') : plainWords(serverMessage, errorOccurred);
}

import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { getPack } from '@/i18n/usePack';

import { campaignStrings } from './campaignStrings';

const CODES = { BALANCE_NOT_ENOUGH: 'balanceNotEnough' } as const;

/** Why the server refused: in our words for its code, in its own, or by the `sentence`. */
export function refusalText(error: unknown, sentence: string): string {
  const { serverMessage } = readFailure(error);
  return codeText(serverMessage, getPack(campaignStrings), CODES) ?? plainWords(serverMessage, sentence);
}

/** What a refused change says. A list of complaints is told whole. */
export function campaignError(error: unknown): string {
  const { errorOccurred, errorRetry } = getPack(campaignStrings);
  const { status, body } = readFailure(error);
  if (status === undefined) return errorRetry;
  return Array.isArray(body.message) ? body.message.join(', ') : refusalText(error, errorOccurred);
}

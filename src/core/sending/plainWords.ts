import { saidOf } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { AUTH_FAILURE_CODES } from '@/core/session/AuthFailureError';
import { getPack } from '@/i18n/usePack';
import { readOneOf } from '@/lib/read';

import { sendingStrings } from './sendingStrings';

/**
 * What a member reads of a failure that the app has no text for, given that or its words. A code stands behind a sentence,
 * for whoever helps them, unless it only tells that the session had to be renewed.
 */
export function plainWords(failure: unknown, sentence = getPack(sendingStrings).tryAgain): string {
  const said = typeof failure === 'string' ? failure : saidOf(failure);
  const code = readCodeInMessage(said);
  if (said && !code) return said;
  return code && !readOneOf(code, AUTH_FAILURE_CODES) ? `${sentence} (${code})` : sentence;
}

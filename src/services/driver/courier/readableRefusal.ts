import { plainWords } from '@/core/sending/plainWords';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';

import { courierRefusals } from './courierRefusals';

const MISSING = 'MISSING_DOCUMENTS:';

/** What a courier reads for the server's code, or for its own words. */
export function readableRefusal(said: string): string {
  const texts = getPack(courierRefusals);
  const wordsOf = (code: string) => (Object.hasOwn(texts, code) ? texts[code as keyof typeof texts] : code);
  if (said.startsWith(MISSING)) {
    const kinds = said.slice(MISSING.length).split(',');
    return fill(texts.missing, { documents: kinds.map(wordsOf).join(', ') });
  }
  // Some codes name the photo after a colon.
  const code = /^(FILE_TOO_LARGE|INVALID_FILE)/.exec(said)?.[0] ?? said;
  return code && plainWords(wordsOf(code));
}

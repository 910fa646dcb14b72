import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { readRecord, readTexts } from '@/lib/read';

import type { CorvInStrings } from './corvinStrings';

/** Words a failed call by its code. Only the section's own codes have texts. */
export function corvinErrorText(
  strings: CorvInStrings,
  error: unknown,
  fallback: string = strings.error,
): string {
  const { code = '', body } = readFailure(error);
  const text = code.startsWith('CIN_') ? lookUp(strings, code) : undefined;
  if (!text) return fallback;
  const { domain, attemptsLeft } = readTexts(readRecord(body.args), ['domain', 'attemptsLeft']);
  return fill(text, { domain, n: attemptsLeft });
}

import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { BANK_ERRORS } from '@/money/bank/texts/BANK_ERRORS';

import type { Translate } from './useT';

type ErrorKey = keyof typeof BANK_ERRORS.tables.en;

const isErrorKey = (key: string): key is ErrorKey => Object.hasOwn(BANK_ERRORS.tables.en, key);

/** A known code has its own text. What the server or the network says in words is shown as it is. */
export function errText(t: Translate, error: unknown): string {
  const { code, message } = readFailure(error);
  const key = `bqE_${code}`;
  if (isErrorKey(key)) return t(key);
  return message && !readCodeInMessage(message) ? message : t('bqE_GENERIC');
}

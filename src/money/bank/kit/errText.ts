import { codeOf, saidOf } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { BANK_ERRORS } from '@/money/bank/texts/BANK_ERRORS';

import type { Translate } from './useT';

type ErrorKey = keyof typeof BANK_ERRORS.tables.en;

const isErrorKey = (key: string): key is ErrorKey => Object.hasOwn(BANK_ERRORS.tables.en, key);

/** A known code has its own text. What the bank says in words is shown as it is. */
export function errText(t: Translate, error: unknown): string {
  const key = `bqE_${codeOf(error)}`;
  if (isErrorKey(key)) return t(key);
  const said = saidOf(error);
  return said && !readCodeInMessage(said) ? said : t('bqE_GENERIC');
}

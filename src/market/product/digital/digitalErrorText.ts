/*
 * Turns failures around digital goods into texts for the member. Book problems are recognised by a
 * word inside their code, file problems through a table of codes. When nothing matches, each
 * function ends in a general text, so the member is always told something.
 */
import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { readRecord, readText } from '@/lib/read';

import { TOO_BIG, WRONG_TYPE } from './DigitalFileError';
import type { digitalStrings } from './digitalStrings';

type Texts = StringsOf<typeof digitalStrings>;

/**
 * The first match wins, in any letter case: BOOK_YEAR_INVALID leads to 'bkErrYear'.
 */
const BOOK_KEYS = [
  [/isbn/i, 'bkErrIsbn'],
  [/year/i, 'bkErrYear'],
  [/pages/i, 'bkErrPages'],
  [/summary/i, 'bkErrSummary'],
] as const;

const FILE_KEYS = {
  [WRONG_TYPE]: 'dfErrType',
  [TOO_BIG]: 'dfErrTooBig',
  ORDER_NOT_PAID: 'dfNotPaid',
  DIGITAL_FILE_NOT_FOUND: 'dfNotFound',
  DIGITAL_DOWNLOAD_LIMIT: 'dfLimit',
} as const;

/** Takes a code of `bookInfoProblem`, or what saving the details threw. */
export function bookInfoErrorText(problem: unknown, strings: Texts): string {
  // What yields no `code` is turned into text and tested itself, so a bare code works as well as
  // an object that carries one.
  const tested = readText(readRecord(problem).code) ?? String(problem);
  return strings[BOOK_KEYS.find(([word]) => word.test(tested))?.[1] ?? 'bkErrSave'];
}

export function digitalErrorText(
  error: unknown,
  strings: Texts,
  fallbackKey: 'dfErrUpload' | 'dfDownloadErr',
): string {
  // Used only when no known code was found; a 429 then outranks the caller's fallback.
  const otherwise = readFailure(error).status === 429 ? 'dfLimit' : fallbackKey;
  return codeText(error, strings, FILE_KEYS) ?? strings[otherwise];
}

/*
 * Evaluates a document query over an array in memory: conditions first, then presence of the
 * ordering field, the cursor, the sorting and the limit. Equality and comparison work on values as
 * they travel, where a time is a record with $time.
 */
import { isEqual, isPlainObject } from 'es-toolkit';

import type { Condition, DocumentData, DocumentQuery, StoredDocument } from './Documents';

const isRecord = (value: unknown): value is DocumentData => isPlainObject(value);

/**
 * Walks a dotted path: a.b in { a: { b: 1 } } gives 1, and undefined once a step is no plain
 * object.
 */
const fieldOf = ({ data }: StoredDocument, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (isRecord(value) ? value[key] : undefined), data);

export const holds = (list: unknown, value: unknown) =>
  Array.isArray(list) && list.some((item) => isEqual(item, value));

/**
 * A missing or null field fails != too, so that test is not the plain opposite of ==.
 */
const TESTS: Record<Condition[1], (actual: unknown, wanted: unknown) => boolean> = {
  '==': (actual, wanted) => isEqual(actual, wanted),
  '!=': (actual, wanted) => actual !== undefined && actual !== null && !isEqual(actual, wanted),
  'array-contains': holds,
  in: (actual, wanted) => holds(wanted, actual),
};

export const OPERATORS = Object.keys(TESTS);

/**
 * Negative when a comes first. Null precedes everything else, times go by their milliseconds, and
 * what is left compares as numbers, so false precedes true.
 */
function compare(a: unknown, b: unknown): number {
  if (a === null || b === null) return Number(b === null) - Number(a === null);
  if (isRecord(a) && isRecord(b)) return compare(a.$time, b.$time);
  if (typeof a === 'string' && typeof b === 'string') return Number(a > b) - Number(a < b);
  return Number(a) - Number(b);
}

/**
 * For the sandbox and for what stands in for the phone's library. Values are as they travel. As the hosted database does,
 * ordering leaves out documents that lack the field, and ids settle ties.
 */
export function runQuery(
  documents: StoredDocument[],
  { where = [], orderBy, startAfter, limit }: DocumentQuery,
): StoredDocument[] {
  const sign = orderBy?.direction === 'desc' ? -1 : 1;
  // Equal fields compare as 0 and fall through to the ids, which the sign reverses as well.
  const order = (a: StoredDocument, b: StoredDocument) =>
    sign *
    ((orderBy && compare(fieldOf(a, orderBy.field), fieldOf(b, orderBy.field))) || compare(a.id, b.id));

  // The filters make new arrays, so sorting leaves the caller's untouched. Without a limit, slice
  // keeps everything.
  return documents
    .filter((document) =>
      where.every(([field, operator, value]) => TESTS[operator](fieldOf(document, field), value)),
    )
    .filter((document) => !orderBy || fieldOf(document, orderBy.field) !== undefined)
    .filter((document) => !startAfter || order(document, startAfter) > 0)
    .sort(order)
    .slice(0, limit);
}

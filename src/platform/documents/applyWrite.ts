import { isPlainObject } from 'es-toolkit';

import type { DocumentData } from './Documents';
import { holds } from './runQuery.ts';

/** What happens to one document, with the values as they travel. Without `data` it is deleted. */
export interface WriteStep {
  path: string;
  data?: DocumentData;
  /** Into which fields it goes: into nested ones, the named ones whole, or a document of its own. */
  into?: 'nested' | 'named';
}

const isRecord = (value: unknown): value is DocumentData => isPlainObject(value);

/** Lays `value` over `old`, carrying out the list changes in it. */
function resolve(old: unknown, value: unknown, merge: boolean): unknown {
  if (!isRecord(value) || '$time' in value) return value;
  const list: unknown[] = Array.isArray(old) ? old : [];
  if (Array.isArray(value.$add))
    return value.$add.reduce(
      (items: unknown[], item) => (holds(items, item) ? items : [...items, item]),
      list,
    );
  if (Array.isArray(value.$remove)) return list.filter((item) => !holds(value.$remove, item));
  return resolveFields(merge && isRecord(old) ? old : {}, value, merge);
}

function resolveFields(old: DocumentData, fields: DocumentData, merge: boolean): DocumentData {
  return {
    ...old,
    ...Object.fromEntries(
      Object.entries(fields).map(([key, value]) => [key, resolve(old[key], value, merge)]),
    ),
  };
}

/** The document as it is after the write. One that is missing cannot be updated. */
export function applyWrite(
  old: DocumentData | undefined,
  { data, into }: WriteStep,
): DocumentData | undefined {
  if (!data || (into === 'named' && !old)) return undefined;
  return resolveFields((into && old) || {}, data, into === 'nested');
}

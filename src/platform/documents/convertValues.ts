import { isRecord } from '@/lib/read';

import type { DocumentData } from './Documents';

/** Answers what a value becomes, or `undefined` to have it looked into. */
type Convert = (value: unknown) => unknown;

export function convertValue(value: unknown, convert: Convert): unknown {
  const converted = convert(value);
  if (converted !== undefined) return converted;
  if (Array.isArray(value)) return value.map((item) => convertValue(item, convert));
  return isRecord(value) ? convertValues(value, convert) : value;
}

/** A deep copy with times and list changes in another form, and without the fields that are `undefined`. */
export function convertValues(data: object, convert: Convert): DocumentData {
  const fields = Object.entries(data).filter(([, value]) => value !== undefined);
  return Object.fromEntries(fields.map(([key, value]) => [key, convertValue(value, convert)]));
}

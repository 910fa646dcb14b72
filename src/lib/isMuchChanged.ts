import { isEqual, isPlainObject, sumBy } from 'es-toolkit';

/** A line or so. */
const LONG_TEXT = 40;

const MUCH = 2;

/** How much of a text was written, whatever still stands around it. */
function lengthWritten(before: string, now: string) {
  const most = Math.min(before.length, now.length);
  let start = 0;
  while (start < most && before[start] === now[start]) start += 1;
  let end = 0;
  while (end < most - start && before.at(-1 - end) === now.at(-1 - end)) end += 1;
  return now.length - start - end;
}

/** Of an object that holds a part of the fields, only these count. */
function countChanges(before: unknown, now: unknown): number {
  if (isEqual(before, now)) return 0;
  if (isPlainObject(before) && isPlainObject(now))
    return sumBy(Object.keys(now), (name) => countChanges(before[name], now[name]));
  if (typeof now !== 'string') return 1;
  const text = typeof before === 'string' ? before : '';
  if (now.trim() === text.trim()) return 0;
  return lengthWritten(text, now) > LONG_TEXT ? MUCH : 1;
}

/** Whether a form holds more than a word or two: a long text, or at least two fields, choices or pictures. */
export const isMuchChanged = (pairs: readonly { before: unknown; now: unknown }[]) =>
  sumBy(pairs, ({ before, now }) => countChanges(before, now)) >= MUCH;

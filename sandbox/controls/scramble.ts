import { isRecord } from '../kit/fields.ts';

function wrongType(value: unknown): unknown {
  if (typeof value === 'string') return { wrong: true };
  if (typeof value === 'number') return ['wrong'];
  return typeof value === 'boolean' ? 'wrong' : 7;
}

/**
 * The same answer with members of the wrong type. Ids stay, and so does the way to them, or a reader would
 * drop each record at the door and nothing behind it would be put to the test.
 */
export function scramble(value: unknown): unknown {
  if (Array.isArray(value)) return [...value.map(scramble), null, 'wrong'];
  if (!isRecord(value)) return wrongType(value);
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, /^_?id$/.test(key) ? member : scramble(member)]),
  );
}

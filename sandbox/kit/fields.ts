/*
 * Gives typed access by name to input of unknown shape. `fieldsOf` lays two sets of readers over
 * the same raw record, which differ only in what a missing field does: refuse the request, or read
 * as undefined. Both go through `read`, which deals with missing values first and then asks a
 * `Parse` function, whose undefined means the wrong kind. Nested records get readers of their own
 * in the same way.
 */
import { refuse } from './refuse.ts';

interface Readers<Missing> {
  text(name: string): string | Missing;
  /** Takes numeric text too, as queries and forms carry it. */
  number(name: string): number | Missing;
  flag(name: string): boolean | Missing;
  oneOf<const T extends string>(name: string, choices: readonly T[]): T | Missing;
  list(name: string): unknown[] | Missing;
  /** Takes a list, or text with commas. */
  texts(name: string): string[] | Missing;
  numbers(name: string): number[] | Missing;
  record(name: string): Fields | Missing;
  records(name: string): Fields[] | Missing;
  file(name: string): File | Missing;
  files(name: string): File[] | Missing;
}

/** A query, a body or a socket payload. A field that is missing or of the wrong kind is refused with a 422 that names it. */
export interface Fields extends Readers<never> {
  optional: Readers<undefined>;
  raw: Record<string, unknown>;
}

type Parse<T> = (value: unknown) => T | undefined;

/**
 * Keys are compared without conversion, so 1 and '1' each need an entry, and 'yes' finds nothing.
 */
const FLAGS = new Map<unknown, boolean>([
  [true, true],
  ['true', true],
  ['1', true],
  [1, true],
  [false, false],
  ['false', false],
  ['0', false],
  [0, false],
]);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const asText: Parse<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
/**
 * Blank text has to be ruled out first, since Number('  ') is 0. '12.5' gives 12.5, while
 * 'Infinity' and true give undefined.
 */
const asNumber: Parse<number> = (value) =>
  asText(value)?.trim() && Number.isFinite(Number(value)) ? Number(value) : undefined;
const asFile: Parse<File> = (value) => (value instanceof File ? value : undefined);
const asFields: Parse<Fields> = (value) => (isRecord(value) ? fieldsOf(value) : undefined);

function listOf<T>(parse: Parse<T>): Parse<T[]> {
  return (value) => {
    // 'a,,b' becomes two items and '' an empty list; a lone value that isn't text becomes a list
    // of one.
    const items: unknown[] = typeof value === 'string' ? value.split(',').filter(Boolean) : [value].flat();
    const parsed = items.map(parse).filter((item) => item !== undefined);
    // One bad item spoils the list: [1, 'x'] read as numbers keeps 1 of 2, so it is refused, not
    // shortened.
    return parsed.length === items.length ? parsed : undefined;
  };
}

const invalid = (name: string, reason: string) =>
  refuse(422, 'VALIDATION_FAILED', { message: `"${name}" ${reason}`, field: name });

function readersOf<Missing>(
  raw: Record<string, unknown>,
  onMissing: (name: string) => Missing,
): Readers<Missing> {
  const read = <T>(name: string, kind: string, parse: Parse<T>): T | Missing => {
    const value = raw[name];
    if (value === undefined || value === null) return onMissing(name);
    // `??` lets 0 and false through as answers. An empty text counts as missing only where the
    // parser turns it down: `number` treats '' so, but `text` returns it. Other wrong kinds are
    // refused even under `optional`.
    return parse(value) ?? (value === '' ? onMissing(name) : invalid(name, `must be ${kind}`));
  };
  return {
    text: (name) => read(name, 'text', asText),
    number: (name) => read(name, 'a number', asNumber),
    flag: (name) => read(name, 'true or false', (value) => FLAGS.get(value)),
    oneOf: (name, choices) =>
      read(name, `one of ${choices.join(', ')}`, (value) => choices.find((choice) => choice === value)),
    list: (name) => read<unknown[]>(name, 'a list', (value) => (Array.isArray(value) ? value : undefined)),
    texts: (name) => read(name, 'a list of texts', listOf(asText)),
    numbers: (name) => read(name, 'a list of numbers', listOf(asNumber)),
    record: (name) => read(name, 'a record', asFields),
    records: (name) => read(name, 'a list of records', listOf(asFields)),
    file: (name) => read(name, 'a file', asFile),
    files: (name) => read(name, 'a list of files', listOf(asFile)),
  };
}

export function fieldsOf(value: unknown): Fields {
  // Anything but a record reads as an empty one, so its required fields are refused by name.
  const raw = isRecord(value) ? value : {};
  return {
    ...readersOf(raw, (name) => invalid(name, 'is required')),
    optional: readersOf(raw, () => undefined),
    raw,
  };
}

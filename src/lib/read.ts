/** Readers that turn an outside answer into typed values. None throws: what does not fit is `undefined` or empty. */

export type UnknownRecord = Record<string, unknown>;

export function isRecord(value: unknown): value is UnknownRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The value's members, or none, so that `readRecord(answer).id` is always safe. */
export function readRecord(value: unknown): UnknownRecord {
  return isRecord(value) ? value : {};
}

/** What `read` makes of a record; nothing when the value is not one. */
export function readIfRecord<Result>(value: unknown, read: (record: UnknownRecord) => Result) {
  return isRecord(value) ? read(value) : undefined;
}

/** A text that is not empty. */
export function readText(value: unknown): string | undefined {
  return typeof value === 'string' && value !== '' ? value : undefined;
}

/** The first of the values that is a text and not empty. */
export function firstText(...values: unknown[]): string | undefined {
  return values.map(readText).find(Boolean);
}

/** Servers send ids as texts or as numbers; the app holds them as texts. */
export function readId(value: unknown): string | undefined {
  return typeof value === 'number' && Number.isFinite(value) ? String(value) : readText(value);
}

/** A finite number, or a text that holds one. */
export function readNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** The named members as numbers; one that is missing or no number counts as 0. */
export function readNumbers<const Name extends string>(value: unknown, names: readonly Name[]) {
  const record = readRecord(value);
  return Object.fromEntries(names.map((name) => [name, readNumber(record[name]) ?? 0])) as Record<
    Name,
    number
  >;
}

/** Where something is on the map, as far as it is told. */
export function readPoint(value: unknown) {
  const { lat, lng } = readRecord(value);
  return { lat: readNumber(lat), lng: readNumber(lng) };
}

/** The named members as texts; a number is written out, and anything else counts as empty. */
export function readTexts<const Name extends string>(value: unknown, names: readonly Name[]) {
  const record = readRecord(value);
  return Object.fromEntries(names.map((name) => [name, readId(record[name]) ?? ''])) as Record<Name, string>;
}

export function readBoolean(value: unknown): boolean | undefined {
  return typeof value === 'boolean' ? value : undefined;
}

export function readOneOf<const Option>(value: unknown, options: readonly Option[]): Option | undefined {
  return options.find((option) => option === value);
}

/** The items that `readItem` accepts; one bad item does not spoil the list. */
export function readList<Item>(value: unknown, readItem: (item: unknown) => Item | null | undefined): Item[] {
  return readRows(value, readItem).filter((item) => item != null);
}

/** Keeps the place of what cannot be read, for a list whose length says whether there is more. */
export function readRows<Item>(value: unknown, readItem: (item: unknown) => Item) {
  return Array.isArray(value) ? value.map((item) => readItem(item)) : [];
}

/** A success body's `data` member when it has one, else the body itself. */
export function unwrapData(body: unknown): unknown {
  return readRecord(body).data ?? body;
}

const ENVELOPE_MEMBERS = new Set(['data', 'statusCode', 'status', 'success', 'message']);

/** For a service whose answers have members of their own beside `data`: such a body is the answer itself. */
export function unwrapEnvelope(body: unknown): unknown {
  const isEnvelope = isRecord(body) && Object.keys(body).every((name) => ENVELOPE_MEMBERS.has(name));
  return isEnvelope && 'data' in body ? body.data : body;
}

export function parseJson(text: string | null | undefined): unknown {
  try {
    return text == null ? undefined : JSON.parse(text);
  } catch {
    // Malformed text reads as nothing, like any other value that does not fit.
    return undefined;
  }
}

export function readDate(value: unknown): Date | undefined {
  return value instanceof Date ? value : undefined;
}

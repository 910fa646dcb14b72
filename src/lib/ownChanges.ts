import { isEqual, omit, pickBy } from 'es-toolkit';

import { isRecord, readId } from './read';

/** Tells one item of a list from the others: its id or key, or all of it. */
export const keyOf = (item: unknown) =>
  (isRecord(item) && readId(item.id ?? item.key)) || JSON.stringify(item);

interface Versions<Value, Opened = Value> {
  /** What the form was opened with. */
  opened: Opened;
  /** What the member made of it. */
  typed: Value;
  /** What the server holds by now. */
  newest: Value;
}

interface RecordVersions<Fields> extends Versions<Fields, Partial<Fields>> {
  /** What earlier tries sent without an answer. The newest record may hold it, and the member has seen it too. */
  tried?: readonly Partial<Fields>[];
}

/** In the member's order. What others added stands at the end, and what they removed stays away. */
function ownItems({ opened, typed, newest }: Versions<readonly unknown[]>): unknown[] {
  const before = new Map(opened.map((item) => [keyOf(item), item]));
  const now = new Map(newest.map((item) => [keyOf(item), item]));
  const typedKeys = new Set(typed.map(keyOf));

  const kept = typed.flatMap((item) => {
    const key = keyOf(item);
    if (!before.has(key)) return [item];
    if (!now.has(key)) return [];
    return [ownValue({ opened: before.get(key), typed: item, newest: now.get(key) })];
  });
  const added = newest.filter((item) => !before.has(keyOf(item)) && !typedKeys.has(keyOf(item)));
  return [...kept, ...added];
}

function ownValue({ opened, typed, newest }: Versions<unknown>): unknown {
  if (isEqual(opened, typed)) return newest;
  if (Array.isArray(opened) && Array.isArray(typed) && Array.isArray(newest))
    return ownItems({ opened, typed, newest });
  return typed;
}

const isFilled = (value: unknown) =>
  Array.isArray(value) || typeof value === 'string' ? value.length > 0 : isRecord(value);

/**
 * A reader makes empty fields of a garbled answer, and sending these back would wipe the record. Nobody empties most of
 * a record while another has it open, so this throws then.
 */
function refuseGarbled(opened: object, newest: object): void {
  const now = new Map(Object.entries(newest));
  const filled = Object.entries(opened).filter(([, value]) => isFilled(value));
  const lost = filled.filter(([name]) => !isFilled(now.get(name)));
  if (lost.length > 1 && lost.length * 2 > filled.length) throw new Error('The newest record is garbled');
}

/** The newest record with the member's own changes over it. Lists are joined item by item. */
export function withOwnChanges<Fields extends object>(versions: RecordVersions<Fields>): Fields {
  const { opened, typed, newest, tried = [] } = versions;
  const names = Object.keys({ ...newest, ...typed }) as (keyof Fields)[];
  // Only what is as in all that the member has seen is left to others.
  const ownField = (name: keyof Fields) =>
    [opened, ...tried.filter((fields) => name in fields)].reduce<unknown>(
      (now, known) => ownValue({ opened: known[name], typed: typed[name], newest: now }),
      newest[name],
    );
  // What `opened` lacks may have been sent without an answer, and goes out again, also where it was cleared.
  const fields = names.map((name) => [
    name,
    name in typed && !(name in opened) ? typed[name] : ownField(name),
  ]);
  return Object.fromEntries(fields) as Fields;
}

/**
 * What to send where a service takes a whole record: `withOwnChanges`. So a form that stood open undoes nothing that a
 * colleague or another phone has done. Where the newest record cannot be read, send nothing; `readNewest` sees to the
 * fields that it lacks.
 */
export function ownChanges<Fields extends object>(versions: RecordVersions<Fields>): Fields {
  const { opened, newest, tried = [] } = versions;
  refuseGarbled(
    omit(
      opened,
      tried.flatMap((fields) => Object.keys(fields) as (keyof Fields)[]),
    ),
    newest,
  );
  return withOwnChanges(versions);
}

/** What to send where a service takes single fields: only those that the member changed. */
export const changedFields = <Fields extends object>(
  opened: Partial<Fields>,
  typed: Fields,
): Partial<Fields> =>
  pickBy(
    typed as Record<string, unknown>,
    (value, name) => !isEqual(value, opened[name as keyof Fields]),
  ) as Partial<Fields>;

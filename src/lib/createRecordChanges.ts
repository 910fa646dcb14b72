import { isEqual, pickBy } from 'es-toolkit';

import { createAccountStore } from './createAccountStore';
import type { ReadableStore } from './createStore';
import { nextMoment } from './moments';
import { type Id, sameId } from './sameId';

/** New values by field, never functions of the old ones. `isGone` takes the record out of every list. */
export type ChangedFields<Item> = Partial<Item> & { isGone?: boolean };

interface Change<Item> {
  fields: ChangedFields<Item>;
  /** `UNDER_WAY` until the server has agreed. */
  agreedAt: number;
}

interface ChangedRecord<Item> {
  /** Oldest first. */
  changes: Change<Item>[];
  /** What they come to. */
  fields: ChangedFields<Item>;
}

/** A record that is new, until an answer that was asked for after `at` tells where it stands. */
export interface Addition {
  record: { id: Id };
  at: number;
}

/** By id. Read it through `useChanged` and `useKept`. */
export type ChangedRecords = ReadableStore<Partial<Record<Id, { fields: { isGone?: boolean } }>>>;

export interface RecordChanges<Item> {
  /** Notes what the server has already agreed to. */
  note: (id: Id, fields: ChangedFields<Item>) => void;
  /** Shows `fields` at once, and takes them back when `send` fails. Until it ends, no answer overwrites them. */
  attempt: <Result>(id: Id, fields: ChangedFields<Item>, send: () => Promise<Result>) => Promise<Result>;
  /** Notes a new record. Each list that `takes` it shows it, until a later answer does. */
  add: (record: Item) => void;
  /** The record as it is shown now, for code outside components. */
  latest: <Given extends { id: Id }>(record: Given) => Given;
  /**
   * For a load that is made without `useLoad` and `usePagedList`. Call it before asking, and the result
   * with the records that came: they hold over what was changed before the question.
   */
  ask: () => (records: readonly Item[]) => void;
  records: ChangedRecords;
  /** Oldest first, as they are shown now. */
  added: ReadableStore<readonly Addition[]>;
  /** Which new records belong into this list, by its filters. Set by the list; unset, it shows none. */
  takes?: (added: Item) => boolean;
  /** How this list is sorted. Unset, a new record comes first. */
  comesBefore?: (added: Item, other: Item) => boolean;
}

const UNDER_WAY = Infinity;

/** What this account changed about the records of one kind, and when. Every list and page shows them through it. */
export function createRecordChanges<Item extends { id: Id }>(): RecordChanges<Item> {
  const records = createAccountStore<Partial<Record<Id, ChangedRecord<Item>>>>(() => ({}));
  const added = createAccountStore<readonly Addition[]>(() => []);

  function edit(id: Id, change: (changes: Change<Item>[]) => Change<Item>[]) {
    const before = records.get()[id];
    const changes = change(before?.changes ?? []);
    const fields = changes.reduce<ChangedFields<Item>>((all, other) => ({ ...all, ...other.fields }), {});
    // Rows redraw for a new object only.
    const kept = before && isEqual(fields, before.fields) ? before.fields : fields;
    records.update((all) => ({ ...all, [id]: { changes, fields: kept } }));
    if (added.get().some(({ record }) => sameId(record.id, id)))
      added.update((all) =>
        all.map((one) => (sameId(one.record.id, id) ? { ...one, record: { ...one.record, ...kept } } : one)),
      );
  }

  const note = (id: Id, fields: ChangedFields<Item>) =>
    edit(id, (changes) => [...changes, { fields, agreedAt: nextMoment() }]);

  /** The record as a newer answer has it. A field that the answer leaves out stays as it is. */
  const heard = (record: Item, { fields }: Change<Item>, askedAt: number): Change<Item> => ({
    agreedAt: askedAt,
    fields: {
      ...fields,
      ...pickBy(record, (value, field) => value !== undefined && field in fields),
      ...('isGone' in fields && { isGone: false }),
    },
  });

  function ask() {
    const askedAt = nextMoment();
    return (answer: readonly Item[]) => {
      for (const record of answer) {
        if (records.get()[record.id]?.changes.some(({ agreedAt }) => agreedAt < askedAt))
          edit(record.id, (changes) =>
            changes.map((change) => (change.agreedAt < askedAt ? heard(record, change, askedAt) : change)),
          );
      }
    };
  }

  return {
    records,
    added,
    note,
    ask,

    add(record) {
      // It may have been here before.
      ask()([record]);
      added.update((all) => [
        ...all.filter((one) => !sameId(one.record.id, record.id)),
        { record, at: nextMoment() },
      ]);
    },

    latest: (record) => ({ ...record, ...records.get()[record.id]?.fields }),

    async attempt(id, fields, send) {
      const attempted = { fields, agreedAt: UNDER_WAY };
      edit(id, (changes) => [...changes, attempted]);
      try {
        const result = await send();
        edit(id, (changes) =>
          changes.map((change) => (change === attempted ? { fields, agreedAt: nextMoment() } : change)),
        );
        return result;
      } catch (error) {
        edit(id, (changes) => changes.filter((change) => change !== attempted));
        throw error;
      }
    },
  };
}

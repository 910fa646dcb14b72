import { isEqual, mapValues } from 'es-toolkit';

import { isRecord, readId, readNumber, readRecord, type UnknownRecord } from './read';

/** Whether `sent` says what was read of it, be it that there is nothing. `blank` is read where nothing is sent. */
function isTold(sent: unknown, value: unknown, blank: unknown): boolean {
  // Less than was sent means that some of it could not be read.
  if (Array.isArray(sent) && Array.isArray(value)) return value.length >= sent.length;
  if (!isEqual(value, blank) || sent === null || sent === '') return true;
  if (typeof value === 'number') return readNumber(sent) !== undefined;
  if (Array.isArray(value)) return value.length > 0 && typeof sent === 'string';
  return sent !== undefined && typeof sent === typeof value;
}

/** A part with an id of its own may be another one by now. */
const isSame = (one: unknown, other: unknown) =>
  isRecord(one) && isRecord(other) && readId(one.id) === readId(other.id);

interface Versions {
  known: unknown;
  newest: object;
  sent: unknown;
  blank: unknown;
}

function complete({ known, newest, sent, blank }: Versions): { fields: UnknownRecord; lacking: string[] } {
  const lacking = new Array<string>();
  const fields = mapValues(newest as UnknownRecord, (value, name) => {
    const versions = {
      known: readRecord(known)[name],
      sent: readRecord(sent)[name],
      blank: readRecord(blank)[name],
    };
    if (!isTold(versions.sent, value, versions.blank)) {
      lacking.push(name);
      return versions.known ?? value;
    }
    return isRecord(value) && isSame(value, versions.known)
      ? complete({ ...versions, newest: value }).fields
      : value;
  });
  return { fields, lacking };
}

const isFilled = (value: unknown) =>
  Array.isArray(value) || typeof value === 'string' ? value.length > 0 : isRecord(value);

/**
 * Reads the newest version of a record that is `known` already, to send it back with a change. What the answer says to
 * be empty is empty. What it leaves out, or holds as rubbish, stays as it is known: a reader makes the same of both, and
 * sending that back would wipe it. Throws where most of what is known is missing. Without it, this only reads.
 */
export const readNewest =
  <Fields extends object>(
    known: Partial<Fields> | undefined,
    read: (value: unknown) => Fields | null | undefined,
  ) =>
  (value: unknown): Fields | undefined => {
    const newest = read(value) ?? undefined;
    if (!known || !newest) return newest;
    const blank = read({ id: readRecord(value).id });
    const { fields, lacking } = complete({ known, newest, sent: value, blank });
    const filled = Object.entries(known).filter(([, held]) => isFilled(held));
    // What is read even where nothing is sent is no loss.
    const lost = filled.filter(
      ([name, held]) => lacking.includes(name) && !isEqual(held, readRecord(blank)[name]),
    );
    if (lost.length * 2 > filled.length) throw new Error('The newest record is garbled');
    return fields as Fields;
  };

/** The same for the items of a list that holds the record among others, which are left out. */
export function onlyNewest<Fields extends { id: string }>(
  known: Fields,
  read: (value: unknown) => Fields | undefined,
) {
  const readIt = readNewest(known, read);
  return (item: unknown) => (readId(readRecord(item).id) === known.id ? readIt(item) : undefined);
}

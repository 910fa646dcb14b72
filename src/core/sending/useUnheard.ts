import { intersectionBy, mapValues, omit, pick, union } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { changedFields, keyOf, ownChanges, withOwnChanges } from '@/lib/ownChanges';
import { isRecord, readText } from '@/lib/read';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';

/** One without an answer: what the form was opened with and held, and the record before it. */
interface Try<Fields> {
  opened: Fields;
  typed: Fields;
  newest: Fields;
}

const LOCAL_FILE = /^(file|content|blob):|^\//;

const holdsFile = (list: unknown) =>
  Array.isArray(list) &&
  list.some((item) => LOCAL_FILE.test(readText(isRecord(item) ? item.path : item) ?? ''));

/**
 * For the form of an edit, whose `ownChanges` and `changedFields` go by what it was opened with. After a try without an
 * answer the record may hold what was typed then. So `opened` lacks those fields: they go out again as the member has
 * them by now, also where they have taken them back.
 */
export function useUnheard<Fields extends object>(what: What, opened: Fields) {
  const [unheard, setUnheard] = useTyped<readonly (keyof Fields)[]>(what, [], 'unheard');
  const [tries, setTries] = useTyped<readonly Try<Fields>[]>(what, [], 'tries');

  /** A file goes out again, and one that has arrived has a new name. What such a list has got since may be just that. */
  const withoutUploads = (record: Fields) =>
    mapValues(record, (list, name) => {
      const first = unheard.includes(name) && tries.find(({ typed }) => holdsFile(typed[name]));
      return first && Array.isArray(list)
        ? intersectionBy(list, first.newest[name] as unknown[], keyOf)
        : list;
    }) as Fields;

  /** The record may hold what was typed, and the form goes on with it. */
  function note(typed: Fields) {
    // A form may leave out a part of what it holds.
    setTries((now) => now.map((one, at) => (at === tries.length ? { ...one, typed } : one)));
    setUnheard(union(unheard, Object.keys(changedFields(opened, typed)) as (keyof Fields)[]));
  }

  const versions = (typed: Fields, newest: Fields, before = opened) => ({
    opened: before,
    typed,
    newest: withoutUploads(newest),
    // Whoever came back has also seen what others had done by then.
    tried: tries.map((one) => pick(withOwnChanges({ ...one, newest: before }), unheard)),
  });

  return {
    note,
    opened: omit(opened, unheard) as Partial<Fields>,
    /** What the form shows of `newest`, once it was typed over the record `before`. */
    draw: (typed: Fields, newest: Fields, before?: Fields) => withOwnChanges(versions(typed, newest, before)),
    /** `ownChanges`, for a service that takes the whole record. What others do to a list between two tries stays. */
    merge(typed: Fields, newest: Fields): Fields {
      setTries([...tries, { opened, typed, newest }]);
      return ownChanges(versions(typed, newest));
    },
    /** Call it with what is sent. */
    async hear<Answer>(typed: Fields, sending: Promise<Answer>): Promise<Answer> {
      try {
        return await sending;
      } catch (error) {
        if (isRefusal(error)) setTries(tries);
        else note(typed);
        throw error;
      }
    },
  };
}

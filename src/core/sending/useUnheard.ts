import { omit, pick, union } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { changedFields, ownChanges } from '@/lib/ownChanges';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';

/** Of a whole record: what the form held, and what went out with what others had changed by then. */
interface Try<Fields> {
  typed: Fields;
  sent: Fields;
}

/**
 * For the form of an edit, whose `ownChanges` and `changedFields` go by what it was opened with. After a try without an
 * answer the record may hold what was typed then. So `opened` lacks those fields: they go out again as the member has
 * them by now, also where they have taken them back.
 */
export function useUnheard<Fields extends object>(what: What, opened: Fields) {
  const [unheard, setUnheard] = useTyped<readonly (keyof Fields)[]>(what, [], 'unheard');
  const [last, setLast] = useTyped<Try<Fields> | undefined>(what, undefined, 'last try');
  const heard = omit(opened, unheard) as Partial<Fields>;

  return {
    opened: heard,
    /** `ownChanges`, for a service that takes the whole record. What others had added to a list by the last try stays. */
    merge(typed: Fields, newest: Fields): Fields {
      const since = last && ownChanges({ opened: last.typed, typed, newest: last.sent });
      const own = { ...typed, ...(since && pick(since, unheard)) };
      const sent = ownChanges({ opened: heard, typed: own, newest });
      setLast({ typed, sent });
      return sent;
    },
    /** Call it with what is sent. */
    async hear<Answer>(typed: Fields, sending: Promise<Answer>): Promise<Answer> {
      try {
        return await sending;
      } catch (error) {
        if (!isRefusal(error))
          setUnheard(union(unheard, Object.keys(changedFields(opened, typed)) as (keyof Fields)[]));
        throw error;
      }
    },
  };
}

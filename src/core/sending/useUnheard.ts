import { omit, union } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { changedFields } from '@/lib/ownChanges';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';

/**
 * For the form of an edit, whose `ownChanges` and `changedFields` go by what it was opened with. After a try without an
 * answer the record may hold what was typed then. So `opened` lacks those fields: they go out again as the member has
 * them by now, also where they have taken them back.
 */
export function useUnheard<Fields extends object>(what: What, opened: Fields) {
  const [unheard, setUnheard] = useTyped<readonly string[]>(what, [], 'unheard');

  return {
    opened: omit(opened, unheard as (keyof Fields)[]) as Partial<Fields>,
    /** Call it with what is sent. */
    async hear<Answer>(typed: Fields, sending: Promise<Answer>): Promise<Answer> {
      try {
        return await sending;
      } catch (error) {
        if (!isRefusal(error)) setUnheard(union(unheard, Object.keys(changedFields(opened, typed))));
        throw error;
      }
    },
  };
}

import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';

import { useUnheard } from './useUnheard';

/**
 * The form of an edit: what the member has changed, over the `record`. Whoever comes back to a form that was not saved
 * finds their texts again, and in their lists also what others have done to these since. What saves it comes along, from
 * `useUnheard`.
 */
export function useEdits<Fields extends object>(what: What, record: Fields) {
  const unheard = useUnheard(what, record);
  const start = { before: record, typed: record };
  const [edit, setEdit] = useTyped(what, start, 'edit', start);
  const draw = ({ before, typed }: typeof edit) => unheard.draw(typed, record, before);

  return {
    ...unheard,
    form: draw(edit),
    change: (changes: Partial<Fields> | ((now: Fields) => Partial<Fields>)) =>
      setEdit((last) => {
        const now = draw(last);
        const own = typeof changes === 'function' ? changes(now) : changes;
        return { before: record, typed: { ...now, ...own } };
      }),
  };
}

import { useState } from 'react';

import type { Problems } from './FieldProblems';

/**
 * Tells the member of a long form what is missing, where it is missing. `check` answers whether nothing is; from the
 * first check on, each problem stands at its field until it is mended.
 *
 *     const fields = useFieldProblems(problemsOf(draft));
 *     const save = useSubmit(() => fields.check() && send(draft));
 *     <FieldProblems value={fields.shown}>
 *       <BrandField required field="name" label={strings.name} … />
 */
export function useFieldProblems(problems: Problems) {
  const [checks, setChecks] = useState(0);
  return {
    shown: { problems: checks > 0 ? problems : {}, checks },
    check() {
      setChecks((count) => count + 1);
      return Object.values(problems).every((problem) => problem === undefined);
    },
  };
}

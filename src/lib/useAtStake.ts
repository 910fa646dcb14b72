import { useEffect, useEffectEvent } from 'react';

import { atStakeIn } from './typedTexts';
import type { What } from './underWay';
import { useTyped } from './useTyped';

/**
 * For what a form holds in a state of its own, since it cannot come back after a failure, such as photos of documents:
 * Back asks before it throws this away, too. `what` is that of the form's `useSubmit` or `usePayment`, and `value` the
 * state itself, no copy that is made at each drawing.
 */
export function useAtStake(what: What, value: unknown, field = 'state') {
  const [noted, note] = useTyped(atStakeIn(what), value, `${field} at stake`);
  // After an expired session the texts are back, and this is not.
  const follow = useEffectEvent(() => noted !== value && note(value));

  useEffect(() => void follow(), [value]);
}

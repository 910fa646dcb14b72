import { atStakeIn } from './typedTexts';
import type { What } from './underWay';
import { useOnChange } from './useOnChange';
import { useTyped } from './useTyped';

/**
 * For what a form holds in a state of its own, since it cannot come back after a failure, such as photos of documents:
 * Back asks before it throws this away, too. `what` is that of the form's `useSubmit` or `usePayment`.
 */
export function useAtStake(what: What, value: unknown, field = 'state') {
  const [, note] = useTyped(atStakeIn(what), value, `${field} at stake`);
  useOnChange(value, () => note(value));
}

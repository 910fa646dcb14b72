import { askToLeave } from '@/ui/inUse/askToLeave';

import type { FormSending } from './Form';
import { holdsWork } from './holdsWork';

/** For every way out of a form: closes it once the member has agreed, if that throws away more than a word or two. */
export function leaveForm(sending: FormSending | undefined, close: () => void) {
  if (!holdsWork(sending)) return close();
  void askToLeave('form').then((mayLeave) => mayLeave && close());
}

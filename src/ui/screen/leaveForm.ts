import { askToLeave } from '@/ui/inUse/askToLeave';

import type { FormSending } from './Form';
import { holdsWork } from './holdsWork';

export function leaveWork(hasWork: boolean, close: () => void) {
  if (!hasWork) return close();
  void askToLeave('form').then((mayLeave) => mayLeave && close());
}

/** For every way out of a form: closes it once the member has agreed, if that throws away more than a word or two. */
export const leaveForm = (sending: FormSending | undefined, close: () => void) =>
  leaveWork(holdsWork(sending), close);

import { losesWork } from '@/lib/useTyped';

import type { FormSending } from './Form';

export const listOf = (sending: FormSending = []) => ('busy' in sending ? [sending] : sending);

/** Whether leaving a form now throws away more than a word or two. */
export const holdsWork = (sending?: FormSending) =>
  !listOf(sending).some(({ form }) => form.isBusy()) &&
  listOf(sending).some(({ what }) => what && losesWork(what));

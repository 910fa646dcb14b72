import { createAccountStore } from '@/lib/createAccountStore';
import { settleLocks } from '@/social/compose/access/settleLocks';

import { settleSentDrafts } from './settleSentDrafts';

/** Empties with the account, whose requests may never end. */
const settling = createAccountStore(() => Promise.resolve());

/**
 * Makes up for what the end of the app, a switch or a dropped line left undone: posts that were going out, and locks. One
 * run follows another, so that nothing is done or told twice.
 */
export function settlePosts(): Promise<void> {
  const run = settling
    .get()
    // A post that was going out has its lock in its draft.
    .then(() => settleSentDrafts().finally(settleLocks))
    .catch(console.warn);
  settling.set(run);
  return run;
}

import { noop } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { keyOfWhat, type What } from '@/lib/underWay';

/** What was sent without an answer, by what it is. */
const unheard = createAccountStore(() => new Map<string, ReadonlySet<string>>());

/**
 * Sends what the server takes once and refuses from then on, such as an application. `what` names it, and `body` is all that
 * the member can change in it. After a lost answer, and after a refusal that follows one, `find` looks whether it is there;
 * it answers `undefined` where it is not. Once something else was sent without an answer, too, nobody knows which of them is
 * there, and the failure stands.
 */
export async function sendOnce<Answer, Found>(
  what: What,
  body: unknown,
  send: () => Promise<Answer>,
  find: () => Promise<Found | undefined>,
): Promise<Answer | Found> {
  const key = keyOfWhat(what);
  const own = JSON.stringify([body]);
  const all = unheard.get();
  try {
    const answer = await send();
    all.delete(key);
    return answer;
  } catch (error) {
    const sent = new Set(all.get(key));
    if (!isRefusal(error)) all.set(key, sent.add(own));
    const isSurelyOwn = sent.size === 1 && sent.has(own);
    const found = isSurelyOwn ? await find().catch(noop) : undefined;
    if (found === undefined) throw error;
    all.delete(key);
    return found;
  }
}

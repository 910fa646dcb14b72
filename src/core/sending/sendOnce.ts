import { isEqual, noop, union } from 'es-toolkit';

import { isRefusal, mayStillRun } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { keyOfWhat, type What } from '@/lib/underWay';

interface Unheard {
  bodies: readonly string[];
  /** A look found nothing, so they have hardly arrived. What is sent next counts alone. */
  isMissing: boolean;
}

const NOTHING: Unheard = { bodies: [], isMissing: false };

interface Options {
  /** Also looks after a first refusal, which may mean that another phone has sent it already. */
  afterRefusal?: boolean;
}

/** What was sent without an answer, by what it is. */
const unheard = createAccountStore(() => new Map<string, Unheard>());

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
  { afterRefusal = false }: Options = {},
): Promise<Answer | Found> {
  const key = keyOfWhat(what);
  const own = JSON.stringify([body]);
  const all = unheard.get();
  try {
    const answer = await send();
    all.delete(key);
    return answer;
  } catch (error) {
    const earlier = all.get(key) ?? NOTHING;
    const isRefused = isRefusal(error);
    const bodies = isRefused ? earlier.bodies : union(earlier.isMissing ? [] : earlier.bodies, [own]);
    const isAlone = bodies.length === 0 ? afterRefusal : isEqual(bodies, [own]);
    const look = isAlone ? await find().then((found) => ({ found }), noop) : undefined;
    if (look?.found !== undefined) {
      all.delete(key);
      return look.found;
    }
    if (!isRefused) all.set(key, { bodies, isMissing: look !== undefined && !mayStillRun(error) });
    throw error;
  }
}

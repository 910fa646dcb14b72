import { noop } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { keyOfWhat, type What } from '@/lib/underWay';

const newest = createAccountStore(() => new Map<string, Promise<unknown>>());

/**
 * Sends what does no harm when it arrives twice, such as a choice, and once more when no answer came. `what` names what is
 * chosen, with its record's id. A newer choice of the same takes its place: the older one is not repeated any more, and
 * both calls answer what the newer one came to. Only where that failed does the older one count.
 */
export function answerOrRepeat<Answer>(what: What, send: () => Promise<Answer>): Promise<Answer> {
  const calls = newest.get();
  const key = keyOfWhat(what);
  function newer(): Promise<Answer> | undefined {
    const last = calls.get(key) as Promise<Answer>;
    return last === call ? undefined : last;
  }

  async function sendTwice() {
    try {
      return await send();
    } catch (error) {
      if (isRefusal(error) || newer()) throw error;
      return send();
    }
  }

  const own = sendTwice();
  const call: Promise<Answer> = own.then(noop, noop).then(() => newer()?.catch(() => own) ?? own);
  calls.set(key, call);
  return call;
}

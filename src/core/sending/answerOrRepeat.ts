import { noop } from 'es-toolkit';

import { isRefusal } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { keyOfWhat, type What } from '@/lib/underWay';

interface Choice {
  call: Promise<unknown>;
  sending: AbortController;
}

const newest = createAccountStore(() => new Map<string, Choice>());

/**
 * Sends what does no harm when it arrives twice, such as a choice, and once more when no answer came. `what` names what is
 * chosen, with its record's id. A newer choice of the same takes its place: the older one is not repeated any more, and
 * both calls answer what the newer one came to. Only where that failed does the older one count. What takes long gives its
 * requests the `signal`, so that an older one never arrives after the newer.
 */
export function answerOrRepeat<Answer>(
  what: What,
  send: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const choices = newest.get();
  const key = keyOfWhat(what);
  const sending = new AbortController();

  function newer(): Promise<Answer> | undefined {
    const last = choices.get(key);
    return last?.sending === sending ? undefined : (last?.call as Promise<Answer>);
  }

  async function sendTwice() {
    try {
      return await send(sending.signal);
    } catch (error) {
      const hasMemberLeft = newest.get() !== choices;
      // As with any request: whoever is there by then has nothing to do with it.
      if (hasMemberLeft) return new Promise<never>(noop);
      if (isRefusal(error) || newer()) throw error;
      return send(sending.signal);
    }
  }

  choices.get(key)?.sending.abort();
  const own = sendTwice();
  const call: Promise<Answer> = own.then(noop, noop).then(() => newer()?.catch(() => own) ?? own);
  choices.set(key, { call, sending });
  return call;
}

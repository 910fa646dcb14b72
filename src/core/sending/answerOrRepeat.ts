import { noop } from 'es-toolkit';

import { isRefusal, isVerdict } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { keyOfWhat, type What } from '@/lib/underWay';

interface Choice {
  sending: AbortController;
  call?: Promise<unknown>;
  /** The one that took its place. */
  newer?: Choice;
}

/** What got no answer may hold all the same, unless the server has looked at its repeat and said no. */
const orUnknown = (noAnswer: unknown) => (reason: unknown) => {
  throw isVerdict(reason) ? reason : noAnswer;
};

const newest = createAccountStore(() => new Map<string, Choice>());

/**
 * Sends what does no harm when it arrives twice, such as a choice, and once more when no answer came. `what` names what is
 * chosen, with its record's id. A newer choice of the same takes its place: the older one is not repeated any more, and
 * both calls answer what the newer one came to. Only where that failed does the older one count, and after a refusal it is
 * sent again if it got no answer. What takes long gives its requests the `signal`, so that an older one never arrives
 * after the newer.
 */
export function answerOrRepeat<Answer>(
  what: What,
  send: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const choices = newest.get();
  const key = keyOfWhat(what);
  const choice: Choice = { sending: new AbortController() };
  const { signal } = choice.sending;

  async function sendTwice() {
    try {
      return await send(signal);
    } catch (error) {
      const hasMemberLeft = newest.get() !== choices;
      // As with any request: whoever is there by then has nothing to do with it.
      if (hasMemberLeft) return new Promise<never>(noop);
      if (isRefusal(error) || choice.newer) throw error;
      return send(signal).catch(orUnknown(error));
    }
  }

  async function settle(own: Promise<Answer>): Promise<Answer> {
    await own.catch(noop);
    let failure: unknown;
    for (let { newer } = choice; newer; newer = newer.newer) {
      try {
        return (await newer.call) as Answer;
      } catch (error) {
        failure = error;
      }
    }
    return own.catch((error: unknown) => {
      if (isRefusal(failure) && !isRefusal(error)) return answerOrRepeat(what, send).catch(orUnknown(error));
      throw error;
    });
  }

  const older = choices.get(key);
  older?.sending.abort();
  if (older) older.newer = choice;
  choices.set(key, choice);
  const call = settle(sendTwice());
  choice.call = call;
  return call;
}

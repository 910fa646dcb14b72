import { delay, isEqual, noop } from 'es-toolkit';

import { hadNoAnswer, isRefusal, isVerdict, mayStillRun, readFailure } from '@/core/http/readFailure';
import type { KeptEntries } from '@/core/store/createKeptEntries';
import { createAccountStore } from '@/lib/createAccountStore';
import { createArrivals } from '@/lib/createArrivals';
import type { Unsubscribe } from '@/lib/createEmitter';
import { createPatience, type Patience } from '@/lib/line';

interface Setting<Value> {
  /** Tells the server. `held` is what it holds until then, where that is known. */
  send: (id: string, wanted: Value, held: Value | undefined) => Promise<unknown>;
  /** What holds on the server. Asked after an answer got lost, and by `neverTwice`. */
  read?: (id: string) => Promise<Value | undefined>;
  /** What holds now, where `send` is answered with it. */
  heldAfter?: (answer: unknown) => Value | undefined;
  /** Where a choice also says how to send it, such as in which size. */
  isSame?: (one: Value | undefined, other: Value | undefined) => boolean;
  /** A second call undoes or doubles the first: it only toggles, or it adds. So it looks before it sends in doubt. */
  neverTwice?: boolean;
  /** How long it waits for further taps, to send only the last. */
  delayMs?: number;
  /**
   * Without a line it stands, and is sent once that is back. For what nobody waits for, such as a like. It is kept here
   * until the server has it, for `resume`.
   */
  outlastsBreaks?: KeptEntries<Value>;
}

interface Options<Value> {
  /** What the screen showed before the tap. It spares a look, where a page that is out of date does little harm. */
  shown?: Value;
  /** Another call that brings it to the same, whatever held before. */
  send?: () => Promise<unknown>;
}

interface Tap<Value> extends PromiseWithResolvers<void> {
  wanted: Value;
  hasHeld?: boolean;
}

interface Choice<Value> {
  wanted: Value;
  send: (() => Promise<unknown>) | undefined;
  /** On the server. */
  held: Value | undefined;
  /** The last outcome is unknown. */
  isUnsure: boolean;
  /** A slow server may still come to this earlier one, and undo what it was found to hold. */
  late?: { wanted: Value };
  /** So may one that must not be sent twice: why it got no answer, and until when it is only looked for. */
  coming?: { error: unknown; until: number };
  timer?: ReturnType<typeof setTimeout>;
  /** Until what is on its way has ended, however it does. */
  sending?: Promise<{ error: unknown } | undefined>;
  awaitLine: Patience;
  stopWaiting?: Unsubscribe;
  /** Since it was last at rest. They settle once the server has been told the last choice, or could not be. */
  taps: Tap<Value>[];
}

/** Nobody has looked at it. A session that ran out is renewed meanwhile. */
const isUnheard = (error: unknown) => hadNoAnswer(error) || (isRefusal(error) && !isVerdict(error));

/** Two answers that contradict the choice are enough, and so are two dropped lines. */
const MOST_TRIES = 2;
/** So long after the time-out a slow server may still come to it. Its gateway gives up by then. */
const STILL_COMES_MS = 15_000;
const BETWEEN_LOOKS_MS = 500;

/**
 * Brings what the server holds in line with what the member chose: likes, mute, archive, rights, settings. One for each
 * kind, in the topic's client. The last choice wins, one call at a time for each record:
 *
 *     const mutes = createChoice<boolean>({ send: toggleMute, neverTwice: true, read: isMuted });
 *     await roomChanges.attempt(id, { isMuted }, () => mutes.choose(id, isMuted));
 *
 * After a dropped line it sends once more. It rejects when the choice does not hold, or nobody knows; the next one then
 * looks first. With `outlastsBreaks` it waits for the line instead, also after a restart.
 */
export function createChoice<Value>({
  send,
  read,
  heldAfter,
  isSame = isEqual,
  neverTwice,
  delayMs = 0,
  outlastsBreaks: kept,
}: Setting<Value>) {
  const choices = createAccountStore(() => new Map<string, Choice<Value>>());
  const arrivals = createArrivals();

  const mayBeUndone = ({ late, wanted }: Choice<Value>) => late !== undefined && !isSame(late.wanted, wanted);

  async function look(id: string, choice: Choice<Value>) {
    choice.held = await read?.(id);
    choice.isUnsure = choice.held === undefined;
  }

  /** Sends once. Rejects when that says nothing of a newer choice either, and it is not to be sent again. */
  async function tell(id: string, choice: Choice<Value>, isLastTry: boolean) {
    const { wanted, held, send: sendNow = () => send(id, wanted, held) } = choice;
    try {
      const answer = await sendNow();
      choice.held = heldAfter?.(answer) ?? wanted;
      choice.isUnsure = false;
      choice.late = undefined;
    } catch (error) {
      if (!isRefusal(error)) {
        choice.held = undefined;
        choice.isUnsure = true;
        await look(id, choice).catch(() => undefined);
      }
      // What must not be sent twice goes by the look alone.
      if (!neverTwice && mayStillRun(error) && !isSame(choice.held, wanted)) choice.late = { wanted };
      const mayCome = !choice.isUnsure && !isSame(choice.held, wanted);
      if (kept && neverTwice && mayCome && readFailure(error).kind === 'timeout')
        choice.coming = { error, until: Date.now() + STILL_COMES_MS };
      const isSettled = !mayBeUndone(choice) && isSame(choice.held, choice.wanted);
      const isNewer = !isSame(choice.wanted, wanted);
      // The member soon goes on after such a small choice, and would not see it undone by a dropped line.
      const isOpen = isNewer || (!isLastTry && readFailure(error).kind === 'offline');
      if (!isSettled && (choice.isUnsure || !isOpen)) throw error;
    }
  }

  async function bring(id: string, choice: Choice<Value>) {
    for (let tries = 0; mayBeUndone(choice) || !isSame(choice.held, choice.wanted); tries++) {
      if (choices.get().get(id) !== choice) return;
      const { coming } = choice;
      const mustLook = neverTwice && (choice.held === undefined || coming);
      if (mustLook) {
        await look(id, choice).catch((error: unknown) => {
          // Some services leave out an empty list. Without a lost answer, what the member sees is a good guess.
          if (choice.isUnsure || readFailure(error).kind !== 'unreadable') throw error;
        });
        if (coming && !isSame(choice.held, choice.wanted) && Date.now() < coming.until) throw coming.error;
        choice.coming = undefined;
        if (isSame(choice.held, choice.wanted)) return;
      }
      if (tries === MOST_TRIES) throw new Error('The server holds something else');
      const { wanted } = choice;
      await tell(id, choice, tries === MOST_TRIES - 1);
      for (const tap of choice.taps) tap.hasHeld = isSame(tap.wanted, choice.held);
      if (!isSame(wanted, choice.wanted)) tries = -1;
    }
  }

  async function flush(id: string, choice: Choice<Value>): Promise<void> {
    if (choice.timer || choice.sending) return;
    choice.stopWaiting?.();
    choice.sending = bring(id, choice).then(
      () => undefined,
      (error: unknown) => ({ error }),
    );
    const failure = await choice.sending;
    choice.sending = undefined;
    // A tap that came meanwhile waits for others, or comes now.
    if (choice.timer) return;
    if (!failure && choices.get().get(id) === choice && !isSame(choice.held, choice.wanted))
      return flush(id, choice);
    if (failure && kept && isUnheard(failure.error)) {
      choice.stopWaiting = choice.awaitLine(() => void flush(id, choice));
      return;
    }
    // What an account switch has dropped is still to be sent.
    if (choices.get().get(id) === choice) kept?.set(id, undefined);
    const taps = choice.taps.splice(0);
    // Where only the last was refused, one before it holds. Where nobody knows, it is the best guess.
    const holds = ({ wanted, hasHeld }: Tap<Value>) =>
      choice.isUnsure ? hasHeld : isSame(wanted, choice.held);
    const upTo = failure ? taps.findLastIndex(holds) + 1 : taps.length;
    // The last goes first, as each may bring back what it found.
    for (const { reject } of taps.splice(upTo).reverse()) reject(failure?.error);
    for (const { resolve } of taps) resolve();
  }

  return {
    /** A list of what was chosen follows them: the server may have it only long after the tap. */
    arrivals,

    /** Resolves once it holds. */
    choose(id: string, wanted: Value, { shown, send: sendNow }: Options<Value> = {}): Promise<void> {
      const known = choices.get().get(id);
      const choice = known ?? {
        wanted,
        held: shown,
        isUnsure: false,
        send: undefined,
        taps: [],
        awaitLine: createPatience(),
      };
      choices.get().set(id, choice);
      // A screen that differs from what was settled here is out of date, or another phone was there: only a look can tell.
      if (choice.taps.length === 0 && !choice.isUnsure)
        choice.held = sendNow || isSame(choice.held, shown) ? shown : undefined;
      choice.wanted = wanted;
      choice.send = sendNow;
      kept?.set(id, wanted);
      const tap = { ...Promise.withResolvers<void>(), wanted };
      choice.taps.push(tap);

      clearTimeout(choice.timer);
      choice.timer = undefined;
      if (delayMs > 0 && !sendNow)
        choice.timer = setTimeout(() => {
          choice.timer = undefined;
          void flush(id, choice);
        }, delayMs);
      else void flush(id, choice);
      return arrivals.track(tap.promise, id);
    },

    /** It has been chosen, and the server is still to be told. */
    isUnderWay: (id: string) => (choices.get().get(id)?.taps ?? []).length > 0,

    /**
     * For another call that changes the same record: resolves once nothing is on its way. What only waits for the line, or
     * for its turn, then looks before it is sent.
     */
    async untilQuiet(id: string) {
      const choice = choices.get().get(id);
      if (!choice) return;
      const mayCome = () => choice.coming !== undefined && Date.now() < choice.coming.until;
      while (choice.sending || mayCome()) await (choice.sending ?? delay(BETWEEN_LOOKS_MS));
      choice.held = undefined;
    },

    /** Nobody knows what holds, so that what the screen shows has to be chosen too. */
    isUnsure(id: string): boolean {
      const choice = choices.get().get(id);
      return Boolean(choice?.isUnsure || choice?.late);
    },

    /** As a member enters the app: `again` shows and chooses what the server was still to hear when they left it. */
    async resume(again: (id: string, wanted: Value) => Promise<unknown>): Promise<void> {
      await kept?.load();
      for (const [id, wanted] of Object.entries(kept?.get() ?? {}))
        // A tap since then counts.
        if (wanted !== undefined && !choices.get().has(id)) again(id, wanted).catch(noop);
    },
  };
}

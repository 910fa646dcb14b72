import { createEmitter, type Unsubscribe } from './createEmitter';

/** A break may be too short for anything else to notice it. */
const PAUSES_MS = [2000, 5000, 10_000, 30_000, 120_000];
/** What fails after so long has a new reason. */
const LASTING_MS = 300_000;
/** Where only a part of a server is down, each answer of the rest would have everything asked for again. */
const BETWEEN_RETURNS_MS = 10_000;
/** In a tunnel nobody answers. A server that is only slow at one thing goes on with others. */
const SILENCE_MS = 10_000;

const returns = createEmitter();
/** Hosts that could not be reached. One that answers nobody for long says nothing of the line. */
const lost = new Set<string | undefined>();
let countOfReturns = 0;
let returnedAt = 0;
let heardAt = 0;

/** The way to the servers, as requests and the socket find it. */
export const line = {
  noteLost: (host?: string) => void lost.add(host),
  /** No answer came in time. */
  noteTimeout(host?: string) {
    if (Math.abs(Date.now() - heardAt) >= SILENCE_MS) lost.add(host);
  },
  noteHeard(host?: string) {
    const now = Date.now();
    heardAt = now;
    if (!lost.has(host) || Math.abs(now - returnedAt) < BETWEEN_RETURNS_MS) return;
    lost.clear();
    returnedAt = now;
    countOfReturns += 1;
    returns.emit();
  },
  /** Tells each time that one is heard again. */
  onReturn: returns.subscribe,
};

/** Has what failed for want of a line tried again: a few times, ever more rarely, and at once when the line is back. */
export type Patience = (again: () => void) => Unsubscribe;

export function createPatience(): Patience {
  let last = { waits: 0, returns: 0, at: 0 };
  return (again) => {
    const at = Date.now();
    const isNew = last.returns !== countOfReturns || at - last.at > LASTING_MS;
    const waits = isNew ? 0 : last.waits;
    last = { waits: waits + 1, returns: countOfReturns, at };

    const pause = PAUSES_MS[waits];
    const timer = pause && setTimeout(() => end(again), pause);
    const stopListening = line.onReturn(() => end(again));
    function end(then?: () => void) {
      clearTimeout(timer);
      stopListening();
      then?.();
    }
    return end;
  };
}

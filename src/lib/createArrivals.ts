import { createAccountStore } from './createAccountStore';
import type { ReadableStore } from './createStore';
import { nextMoment } from './moments';

interface UnderWay {
  sending: readonly Promise<unknown>[];
  /** When the last of them ended. */
  endedAt: number;
  /** What it was about, where that was told. */
  endedId?: string | undefined;
}

export interface Arrivals {
  /** Answers what `sending` does. */
  track: <Answer>(sending: Promise<Answer>, id?: string) => Promise<Answer>;
  state: ReadableStore<UnderWay>;
}

/** What other screens put into a list, or take off it. The list itself follows it through `useArrivals`. */
export function createArrivals(): Arrivals {
  const state = createAccountStore<UnderWay>(() => ({ sending: [], endedAt: 0 }));

  return {
    state,
    track(sending, id) {
      const end = () =>
        state.update((now) => ({
          sending: now.sending.filter((other) => other !== sending),
          endedAt: nextMoment(),
          endedId: id,
        }));
      state.update((now) => ({ ...now, sending: [...now.sending, sending] }));
      return sending.finally(end);
    },
  };
}

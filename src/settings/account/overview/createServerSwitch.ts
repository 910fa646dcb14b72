import { isRefusal } from '@/core/http/readFailure';
import { createLatest } from '@/lib/createLatest';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';

export interface ServerSetting {
  /** Shown until the server has answered, and when it does not. */
  initial: boolean;
  load: () => Promise<boolean>;
  /** Answers the value that was saved. */
  save: (wanted: boolean) => Promise<boolean>;
  onSaveFailed?: () => void;
}

/** Shows each flip at once, sends the flips in turn, and ends on what the server holds. */
export function createServerSwitch({ initial, load, save, onSaveFailed }: ServerSetting) {
  const shown = createStore(initial);
  const latest = createLatest();
  const inTurn = createQueue();
  const flipsUnderWay = createStore(0);
  let saved = initial;

  return {
    shown,
    flipsUnderWay,

    /** Rejects when nobody knows what the server holds. */
    async open() {
      // The last flip ends on what the server holds by then.
      if (flipsUnderWay.get() > 0) return;
      const signal = latest.begin();
      const loaded = await load();
      if (signal.aborted) return;
      saved = loaded;
      shown.set(loaded);
    },

    async flip(wanted: boolean) {
      const signal = latest.begin();
      flipsUnderWay.update((count) => count + 1);
      shown.set(wanted);
      try {
        saved = await inTurn(() => save(wanted));
      } catch (error) {
        // Without an answer it may have been saved all the same.
        if (!isRefusal(error)) saved = await load().catch(() => saved);
        if (!signal.aborted && saved !== wanted) onSaveFailed?.();
      }
      if (!signal.aborted) shown.set(saved);
      flipsUnderWay.update((count) => count - 1);
    },
  };
}

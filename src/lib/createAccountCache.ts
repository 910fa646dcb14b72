import { createAccountStore } from './createAccountStore';
import { createNewest } from './createNewest';

/** One record of the signed-in member, read again once it is `maxAgeMs` old. It ends with the account. */
export function createAccountCache<Value>(load: () => Promise<Value>, maxAgeMs: number) {
  const kept = createAccountStore<{ value: Value; readAt: number } | null>(() => null);
  const newest = createNewest<Value>((value) => kept.set({ value, readAt: Date.now() }));

  return {
    /** After a failure it answers what it has, however old. Where it has nothing it rejects, so that a screen asks again. */
    read: async (force = false): Promise<Value> => {
      const entry = kept.get();
      if (!force && entry && Date.now() - entry.readAt < maxAgeMs) return entry.value;
      try {
        return await newest.look(load);
      } catch (error) {
        const last = kept.get();
        if (!last) throw error;
        return last.value;
      }
    },
    /** Also an answer that is on its way is older than the change. */
    clear: () => {
      newest.dropOlder();
      kept.set(null);
    },
  };
}

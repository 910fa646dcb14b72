/*
 * Keeps the latest value of a subscription in a store and lets a component draw from it.
 * `useKeyedSource` holds one watch per key: it sets the watcher first, then starts it through
 * `reload`, and stops it when the key goes.
 */
import type { Unsubscribe } from './createEmitter';
import { createStore } from './createStore';
import { type LoadKey, type LoadStatus, useKeyedSource } from './useKeyedSource';
import { useStore } from './useStore';

type Watcher<Data> = (onData: (data: Data) => void, onError: () => void) => Unsubscribe;

export interface Live<Data> {
  status: LoadStatus;
  data: Data | undefined;
  /** Starts watching anew: the retry after a failure. */
  reload: () => Promise<void>;
}

function createWatch<Data>(status: LoadStatus) {
  const state = createStore<Omit<Live<Data>, 'reload'>>({ status, data: undefined });
  let watcher: Watcher<Data> | undefined;
  let stop: Unsubscribe | undefined;

  return {
    state,
    setFetcher: (next: Watcher<Data>) => void (watcher = next),
    cancel: () => stop?.(),
    async reload() {
      if (status === 'idle') return;
      stop?.();
      // Only a failed watch goes back to loading; one that is ready keeps its status while it
      // starts anew.
      state.update((now) => (now.status === 'failed' ? { ...now, status: 'loading' } : now));
      stop = watcher?.(
        (data) => state.set({ status: 'ready', data }),
        () => state.update((now) => ({ ...now, status: 'failed' })),
      );
    },
  };
}

/** `useLoad` for data that keeps arriving. It watches for as long as `key` stays the same. */
export function useLive<Data>(key: LoadKey, watcher: Watcher<Data>): Live<Data> {
  const { state, reload } = useKeyedSource(key, watcher, createWatch<Data>);
  return { ...useStore(state), reload };
}

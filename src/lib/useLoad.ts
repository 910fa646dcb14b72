import { createLatest } from './createLatest';
import { createStore } from './createStore';
import { useKeyedSource, type LoadKey, type LoadStatus } from './useKeyedSource';
import { useStore } from './useStore';

type Fetcher<Data> = (signal: AbortSignal) => Promise<Data>;

interface LoadState<Data> {
  /** A reload that fails leaves data already shown in place: the status stays "ready" and `error` is set. */
  status: LoadStatus;
  data: Data | undefined;
  error: unknown;
  refreshing: boolean;
}

export interface Load<Data> extends LoadState<Data> {
  /** Loads again, behind the data already shown. Also the retry after a failure. Never rejects. */
  reload: () => Promise<void>;
  /** `reload` with `refreshing` raised, for pull to refresh. */
  refresh: () => Promise<void>;
  /** Changes the loaded data in place, after the member acted on it. */
  update: (change: (data: Data) => Data) => void;
}

function createLoader<Data>(status: LoadStatus) {
  const state = createStore<LoadState<Data>>({
    status,
    data: undefined,
    error: undefined,
    refreshing: false,
  });
  const latest = createLatest();
  let fetcher: Fetcher<Data> | undefined;

  async function load(refreshing: boolean) {
    if (!fetcher || status === 'idle') return;
    const signal = latest.begin();
    const hasData = state.get().status === 'ready';
    state.update((now) => ({ ...now, status: hasData ? 'ready' : 'loading', error: undefined, refreshing }));
    try {
      const data = await fetcher(signal);
      if (!signal.aborted) state.set({ status: 'ready', data, error: undefined, refreshing: false });
    } catch (error) {
      if (!signal.aborted)
        state.update((now) => ({ ...now, status: hasData ? 'ready' : 'failed', error, refreshing: false }));
    }
  }

  return {
    state,
    setFetcher: (next: Fetcher<Data>) => void (fetcher = next),
    cancel: latest.cancel,
    reload: () => load(false),
    refresh: () => load(true),
    update: (change: (data: Data) => Data) =>
      state.update((now) => (now.data === undefined ? now : { ...now, data: change(now.data) })),
  };
}

/** Loads when `key` changes, and only then. The latest request wins. */
export function useLoad<Data>(key: LoadKey, fetcher: Fetcher<Data>): Load<Data> {
  const { state, reload, refresh, update } = useKeyedSource(key, fetcher, createLoader<Data>);
  return { ...useStore(state), reload, refresh, update };
}

import { isEqual } from 'es-toolkit';
import { use, useEffect } from 'react';

import { createLatest } from './createLatest';
import type { ChangedRecords, RecordChanges } from './createRecordChanges';
import { createRelay } from './createRelay';
import { createReplay } from './createReplay';
import { createStore } from './createStore';
import { FailedLoads } from './failedLoads';
import { nextMoment } from './moments';
import type { Id } from './sameId';
import { useChanged } from './useChanged';
import { useKeyedSource, type LoadKey, type LoadStatus } from './useKeyedSource';
import { useListed } from './useListed';
import { useStore } from './useStore';

const NO_CHANGES: ChangedRecords = createStore({});

/** While a service is down, each try fails anew, and whoever was told of that reads nothing else. */
const isSameTrouble = (failure: unknown, told: unknown) => String(failure) === String(told);

type Fetcher<Data> = (signal: AbortSignal) => Promise<Data>;

/**
 * The linter takes it for a class, and so lets nobody spread it: that would read `error`. `withFields` puts other values
 * in.
 */
export declare abstract class Load<Data> {
  /** A reload that fails leaves data already shown in place: the status stays "ready" and `error` is set. */
  status: LoadStatus;
  data: Data | undefined;
  /**
   * Whoever reads it while drawing counts as telling the member, who can ask again: the next try then waits longer. The
   * React Compiler reads it ahead of a condition around it, so what shows only at times takes `failure`.
   */
  error: unknown;
  /** The same for whoever only decides by it, or leaves the member nothing to ask again with: the next try comes soon. */
  failure: unknown;
  refreshing: boolean;
  /** When the data was asked for that is shown now. */
  askedAt: number | undefined;
  /** The last reload failed, so that `data` may have changed since. Unlike `error`, it does not tell the member. */
  isBehind: boolean;
  /** Loads again, behind the data already shown. Also the retry after a failure. Never rejects. */
  reload: () => Promise<void>;
  /** `reload` without a word, for what nobody has asked for: a failure that is shown stays until there is an answer. */
  renew: () => Promise<void>;
  /** `reload` with `refreshing` raised, for pull to refresh. */
  refresh: () => Promise<void>;
  /**
   * Changes the loaded data in place, after the server has agreed. Set values rather than flip them: an
   * answer that is already on its way goes through the same change.
   */
  update: (change: (data: Data) => Data) => void;
}

/** The load with other values in some fields. Unlike a spread, it does not read `error`. */
export const withFields = <Data, Fields extends Partial<Load<Data>>>(load: Load<Data>, fields: Fields) =>
  Object.defineProperties(
    {},
    { ...Object.getOwnPropertyDescriptors(load), ...Object.getOwnPropertyDescriptors(fields) },
  ) as Load<Data> & Fields;

type LoadState<Data> = Pick<Load<Data>, 'status' | 'data' | 'error' | 'refreshing' | 'askedAt'>;

interface HeldState<Data> extends LoadState<Data> {
  /** Why the last reload failed that nobody waited for. It tells the member nothing new. */
  missed: unknown;
}

function createLoader<Data>(status: LoadStatus) {
  const state = createStore<HeldState<Data>>({
    status,
    data: undefined,
    error: undefined,
    missed: undefined,
    refreshing: false,
    askedAt: undefined,
  });
  const latest = createLatest();
  const relay = createRelay();
  const meanwhile = createReplay<Data>();
  let fetcher: Fetcher<Data> | undefined;
  /** Somebody waits for the answer that is on its way. */
  let isWaitedFor = false;
  /** Somebody has read `error` since it was last asked for, and can tell the member. */
  let isTold = false;

  /** Nobody waits for a quiet one, which has a `before`: all stays as it is until its answer. */
  const load = (refreshing: boolean, before?: LoadState<Data>) => relay(() => loadOnce(refreshing, before));

  async function loadOnce(refreshing: boolean, before?: LoadState<Data>) {
    if (!fetcher || status === 'idle') return;
    const signal = latest.begin();
    const askedAt = nextMoment();
    meanwhile.begin();
    isWaitedFor = !before;
    const hasData = state.get().status === 'ready';
    if (!before) {
      isTold = false;
      state.update((now) => ({
        ...now,
        status: hasData ? 'ready' : 'loading',
        error: undefined,
        missed: undefined,
        refreshing,
      }));
    }
    try {
      const answer = await fetcher(signal);
      if (signal.aborted) return;
      isWaitedFor = false;
      const data = meanwhile.end(answer);
      const shown = state.get().data;
      state.set({
        status: 'ready',
        data: before && isEqual(data, shown) ? shown : data,
        error: undefined,
        missed: undefined,
        refreshing: false,
        askedAt,
      });
    } catch (failure) {
      if (signal.aborted) return;
      isWaitedFor = false;
      if (before && (before.error === undefined || isSameTrouble(failure, before.error)))
        return state.update((now) => ({ ...now, missed: failure }));
      state.update((now) => ({
        ...now,
        status: hasData ? 'ready' : 'failed',
        error: failure,
        missed: undefined,
        refreshing: false,
      }));
    }
  }

  return {
    state,
    setFetcher: (next: Fetcher<Data>) => void (fetcher = next),
    cancel: latest.cancel,
    reload: () => load(false),
    async renew() {
      const before = state.get();
      const isQuiet = before.status !== 'loading' && !isWaitedFor;
      if (!latest.hasJustBegun()) await load(before.refreshing, isQuiet ? before : undefined);
    },
    refresh: () => load(true),
    isTold: () => isTold,
    /** The load as its caller gets it, which notes whether they look at why it failed. A spread would do so too. */
    watched: ({
      error,
      status,
      data,
      refreshing,
      askedAt,
      reload,
      renew,
      refresh,
      update,
    }: Omit<Load<Data>, 'failure' | 'isBehind'>) => ({
      status,
      data,
      failure: error,
      isBehind: error !== undefined,
      refreshing,
      askedAt,
      reload,
      renew,
      refresh,
      update,
      get error() {
        isTold = true;
        return error;
      },
    }),
    update(change: (data: Data) => Data) {
      meanwhile.add(change);
      state.update((now) => (now.data === undefined ? now : { ...now, data: change(now.data) }));
    },
  };
}

/**
 * Loads when `key` changes, and only then. The latest request wins. With `changes` the record, or each of a list,
 * shows what the member did to it on any screen. What failed, a reload too, is asked for again, and sooner where nobody
 * reads `error`.
 */
export function useLoad<Data>(key: LoadKey, fetcher: Fetcher<Data>): Load<Data>;
export function useLoad<Data extends { id: Id } | null>(
  key: LoadKey,
  fetcher: Fetcher<Data>,
  changes: RecordChanges<NonNullable<Data>>,
): Load<Data>;
export function useLoad<Item extends { id: Id }>(
  key: LoadKey,
  fetcher: Fetcher<Item[]>,
  changes: RecordChanges<Item>,
): Load<Item[]>;
export function useLoad<Data>(
  key: LoadKey,
  fetcher: Fetcher<Data>,
  changes?: RecordChanges<{ id: Id }>,
): Load<Data> {
  const { state, reload, refresh, renew, update, isTold, watched } = useKeyedSource(
    key,
    changes ? listening(fetcher, changes) : fetcher,
    createLoader<Data>,
  );
  const now = useStore(state);
  const { error, missed } = now;

  const onFailure = use(FailedLoads);
  useEffect(() => {
    const failure = missed ?? error;
    return failure === undefined ? undefined : onFailure(failure, renew, error !== undefined && isTold());
  }, [error, missed, isTold, renew, onFailure]);

  const data = useShown(changes, now.data, now.askedAt);
  return watched({ ...now, data, reload, renew, refresh, update });
}

const recordsIn = (data: unknown) => (Array.isArray(data) ? data : data ? [data] : []) as { id: Id }[];

function useShown<Data>(changes: RecordChanges<{ id: Id }> | undefined, data: Data, askedAt?: number): Data {
  // Without changes it may be a list of anything.
  const isList = changes !== undefined && Array.isArray(data);
  const record = useChanged(changes, data as { id: Id } | undefined);
  const items = useListed(changes, isList ? recordsIn(data) : [], { askedAt });
  const changed = useStore(changes?.records ?? NO_CHANGES, (all) => (isList ? all : undefined));
  const shown = isList && changed ? items.map((item) => ({ ...item, ...changed[item.id]?.fields })) : record;
  return (changes ? shown : data) as Data;
}

function listening<Data>(fetcher: Fetcher<Data>, changes: RecordChanges<{ id: Id }>): Fetcher<Data> {
  return async (signal) => {
    const hear = changes.ask();
    const data = await fetcher(signal);
    hear(recordsIn(data));
    return data;
  };
}

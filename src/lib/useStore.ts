import { useSyncExternalStore } from 'react';

import type { ReadableStore } from './createStore';

/** Follows a store, or the piece that `select` picks. `select` must not build a new object on each call. */
export function useStore<State>(store: ReadableStore<State>): State;
export function useStore<State, Piece>(store: ReadableStore<State>, select: (state: State) => Piece): Piece;
export function useStore<State>(store: ReadableStore<State>, select?: (state: State) => unknown) {
  return useSyncExternalStore(store.subscribe, () => (select ? select(store.get()) : store.get()));
}

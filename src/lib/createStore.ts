import { createEmitter, type Unsubscribe } from './createEmitter';

export interface ReadableStore<State> {
  get: () => State;
  subscribe: (listener: (state: State) => void) => Unsubscribe;
}

export interface Store<State> extends ReadableStore<State> {
  set: (next: State) => void;
  update: (change: (current: State) => State) => void;
}

/**
 * Module state that belongs to the phone. State that belongs to a member is made with
 * `createAccountStore`. Components read either through `useStore`.
 */
export function createStore<State>(initial: State): Store<State> {
  const changes = createEmitter<State>();
  let state = initial;

  function set(next: State) {
    if (Object.is(next, state)) return;
    state = next;
    changes.emit(next);
  }

  return { get: () => state, set, update: (change) => set(change(state)), subscribe: changes.subscribe };
}

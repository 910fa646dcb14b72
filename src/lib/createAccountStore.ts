import { onAccountChange } from './accountChange';
import { createStore, type Store } from './createStore';

/**
 * Module state that belongs to the signed-in member: it returns to `makeInitial()` when the account
 * changes. Keep in-flight marks in it too, because a request dropped by a switch never settles.
 */
export function createAccountStore<State>(makeInitial: () => State): Store<State> {
  const store = createStore(makeInitial());
  onAccountChange(() => store.set(makeInitial()));
  return store;
}

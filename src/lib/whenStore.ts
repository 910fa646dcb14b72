import type { ReadableStore } from './createStore';

/** Resolves as soon as the store's state passes the test. */
export function whenStore<State>(
  store: ReadableStore<State>,
  test: (state: State) => boolean,
): Promise<void> {
  if (test(store.get())) return Promise.resolve();
  return new Promise((resolve) => {
    const stop = store.subscribe((state) => {
      if (!test(state)) return;
      stop();
      resolve();
    });
  });
}

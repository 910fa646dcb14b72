import { onAccountChange } from '@/lib/accountChange';
import { createStore, type Store } from '@/lib/createStore';

import { getCurrentUser } from './getCurrentUser';

/**
 * `createAccountStore` for what a member would miss after a switch or a new sign-in, such as half-written messages:
 * each finds their own again, for as long as the app runs.
 */
export function createMemberStore<State>(makeInitial: () => State): Store<State> {
  const first = makeInitial();
  const all = createStore<Readonly<Record<string, State>>>({});
  const owner = () => getCurrentUser()?.id ?? '';
  const get = () => all.get()[owner()] ?? first;
  const set = (next: State) => all.update((states) => ({ ...states, [owner()]: next }));

  return {
    get,
    set,
    update: (change) => set(change(get())),
    subscribe(listener) {
      const stops = [all.subscribe(() => listener(get())), onAccountChange(() => listener(get()))];
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
}

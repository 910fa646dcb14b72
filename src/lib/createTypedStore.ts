import type { Store } from './createStore';
import { setTyped, typedTexts } from './typedTexts';
import { keyOfWhat } from './underWay';

const FIELD = 'all';

/**
 * What a member is typing where it stays also when they leave the form. Like `useTyped`, it is there again after an
 * expired session. Nothing else may have this `name`.
 */
export function createTypedStore<Value>(name: string, initial: Value): Store<Value> {
  const what = [name];
  const get = () => (typedTexts.get()[keyOfWhat(what)]?.fields[FIELD] ?? initial) as Value;
  const set = (next: Value) => setTyped(what, FIELD, next);
  return {
    get,
    set,
    update: (change) => set(change(get())),
    subscribe: (listener) => typedTexts.subscribe(() => listener(get())),
  };
}

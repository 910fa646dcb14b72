import { createAccountStore } from './createAccountStore';
import { useStore } from './useStore';

/** What is sent or paid, such as `['address', id]`. */
export type What = readonly unknown[];

export const keyOfWhat = (what: What) => JSON.stringify(what);

const underWay = createAccountStore<readonly string[]>(() => []);

export const isUnderWay = (what: What) => underWay.get().includes(keyOfWhat(what));

/** Marks that something is being sent, until the answer is called. Gives nothing when it is already. */
export function beginSending(what: What) {
  const key = keyOfWhat(what);
  if (isUnderWay(what)) return undefined;
  underWay.update((keys) => [...keys, key]);
  return () => underWay.update((keys) => keys.filter((other) => other !== key));
}

export const useIsUnderWay = (what: What | undefined) =>
  useStore(underWay, (keys) => what !== undefined && keys.includes(keyOfWhat(what)));

/** The same for many. It redraws whenever anything is sent. */
export function useUnderWay() {
  const keys = useStore(underWay);
  return (what: What) => keys.includes(keyOfWhat(what));
}

import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

const underWay = createAccountStore<readonly string[]>(() => []);

const keyOf = (what: readonly unknown[]) => JSON.stringify(what);

/** Marks that something is being paid, until the answer is called. Gives nothing when it is already. */
export function beginPayment(what: readonly unknown[]) {
  const key = keyOf(what);
  if (underWay.get().includes(key)) return undefined;
  underWay.update((keys) => [...keys, key]);
  return () => underWay.update((keys) => keys.filter((other) => other !== key));
}

export const useIsUnderWay = (what: readonly unknown[]) =>
  useStore(underWay, (keys) => keys.includes(keyOf(what)));

import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

type Way = 'transfer' | 'invoice';

/** What each payment from outside the balance that was begun here is for, also where its screen has gone. */
const begun = createAccountStore<readonly string[]>(() => []);

const nameOf = (way: Way, kind: string) => `${way} ${kind}`;

export const noteBegun = (way: Way, kind: string) => begun.update((all) => [...all, nameOf(way, kind)]);

export const useBegunCount = (way: Way, kind: string) =>
  useStore(begun, (all) => all.filter((name) => name === nameOf(way, kind)).length);

import type { Unsubscribe } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';

export type InUseKind = 'call' | 'meeting' | 'live' | 'recording' | 'upload' | 'form';

export interface Place {
  /** The key of the route. Absent for what lies beside every screen. */
  screenKey?: string;
  /** The window over the screens, such as a sheet. */
  windowId?: string;
}

/** Something that the member is in the middle of, and that would be gone with its place. */
export interface InUse extends Place {
  kind: InUseKind;
  /** Asks the member whether it may go. */
  ask: () => Promise<boolean>;
  /** What was typed has been sent, so it counts from here on. */
  settle?: () => void;
}

/** Everything that is in use, the newest last. Components enter it with `useInUse`. */
export const inUse = createStore<readonly InUse[]>([]);

const over = new WeakSet<InUse>();

export function enterInUse(entry: InUse): Unsubscribe {
  inUse.update((entries) => [...entries, entry]);
  return () => {
    over.add(entry);
    inUse.update((entries) => entries.filter((other) => other !== entry));
  };
}

/** For what the member has agreed to lose, so that nobody asks again. */
export const letGo = (gone: readonly InUse[]) =>
  inUse.update((entries) => entries.filter((entry) => !gone.includes(entry)));

/** Asks about each thing that would go, the newest first. The member may keep any of them. */
export async function mayGo(entries: readonly InUse[]): Promise<boolean> {
  // A form of several fields is one thing to the member, and the same question is not put twice.
  const asked = new Set<unknown>();
  for (const { kind, screenKey, ask } of Array.from(entries).reverse()) {
    const thing = `${kind} ${screenKey}`;
    if (!asked.has(thing) && !asked.has(ask) && !(await ask())) return false;
    asked.add(thing).add(ask);
  }
  return true;
}

/** What goes on by itself. A form only waits for the member. */
export const ongoing = () => inUse.get().filter(({ kind }) => kind !== 'form');

/**
 * Before something from outside takes every screen off. Undefined when the member stays, else what to call if the
 * screens stay after all: what is still there is in use again.
 */
export async function leaveAll(): Promise<(() => void) | undefined> {
  const entries = inUse.get();
  if (!(await mayGo(entries))) return undefined;
  letGo(entries);
  return () =>
    inUse.update((now) => [...entries.filter((entry) => !over.has(entry) && !now.includes(entry)), ...now]);
}

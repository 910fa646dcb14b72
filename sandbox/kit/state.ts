const resetters = new Set<() => void>();
const peeks = new Set<() => object | undefined>();

/** State that is seeded when first read and forgotten at every reset. Change what it returns in place. */
export function createState<T extends object>(seed: () => T): () => T {
  let value: T | undefined;
  onReset(() => (value = undefined));
  peeks.add(() => value);
  return () => (value ??= seed());
}

/** Everything that has been seeded since the last reset. */
export const seededStates = () => [...peeks].map((peek) => peek()).filter((value) => value !== undefined);

/** One value for each member, seeded when that member's is first read. */
export function createMemberState<T extends object>(seed: (memberId: number) => T): (memberId: number) => T {
  const values = createState(() => new Map<number, T>());
  return (memberId) => {
    const value = values().get(memberId) ?? seed(memberId);
    values().set(memberId, value);
    return value;
  };
}

/** Hands out ids from `first` on, and starts over at every reset. */
export function createIds(first: number): () => number {
  const counter = createState(() => ({ next: first }));
  return () => counter().next++;
}

export function onReset(listener: () => void): void {
  resetters.add(listener);
}

export function resetState(): void {
  for (const reset of resetters) reset();
}

/** What waits for its time. */
const due = new Set<{ at: number; run: () => void }>();

/** Runs `work` later, unless the sandbox is reset first. */
export function later(delayMs: number, work: () => void): void {
  const entry = { at: Date.now() + delayMs, run };
  const timer = setTimeout(run, delayMs).unref();
  const cancel = () => {
    clearTimeout(timer);
    due.delete(entry);
    resetters.delete(cancel);
  };
  function run() {
    cancel();
    try {
      work();
    } catch (error) {
      console.error(error);
    }
  }
  due.add(entry);
  resetters.add(cancel);
}

/** Does at once what was to happen by now: the clock has been moved on. */
export function catchUp(): void {
  for (const { at, run } of [...due].sort((one, other) => one.at - other.at)) if (at <= Date.now()) run();
}

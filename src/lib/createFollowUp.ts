const LEAST_PATIENCE_MS = 1000;
/** How many times longer than the last one an answer may take. */
const PATIENCE_FACTOR = 3;

/**
 * Loads a list again after news. Each reload drops the answer that is on its way, so news that come meanwhile wait for
 * it: they would put it off for as long as they come. One that takes far longer than usual hangs, and holds up none.
 */
export function createFollowUp() {
  let isWaiting = false;
  let patience = LEAST_PATIENCE_MS;
  /** The newest: another list may be open by the time of the answer. */
  let next: (() => Promise<unknown>) | undefined;
  /** It began in this very moment, and knows all there is to know. */
  let newest: typeof next;

  /** Ends with the load, or when that has had its time. */
  async function watch(load: () => Promise<unknown>) {
    const begunAt = performance.now();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise<void>((resolve) => (timer = setTimeout(resolve, patience)));
    await Promise.race([load(), end]);
    clearTimeout(timer);
    patience = Math.max(LEAST_PATIENCE_MS, PATIENCE_FACTOR * (performance.now() - begunAt));
  }

  async function follow(load: () => Promise<unknown>) {
    if (load === newest) return;
    next = load;
    if (isWaiting) return;
    isWaiting = true;
    while (next) {
      const begin = next;
      next = undefined;
      newest = begin;
      void Promise.resolve().then(() => (newest = undefined));
      await watch(begin);
    }
    isWaiting = false;
  }

  /** Once nobody looks any more, what still waits must not begin. */
  return Object.assign(follow, { cancel: () => void (next = undefined) });
}

/**
 * Collects ids and passes them to send together, 1200 ms after the first one of a batch arrives.
 */
const BATCH_MS = 1200;

/** Reports each seen suggestion once, in batches. */
export function createSeenReporter(send: (ids: string[]) => unknown) {
  const reported = new Set<string>();
  const pending: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function flush() {
    clearTimeout(timer);
    timer = undefined;
    // splice empties the very array that see fills, so another flush right afterwards sends
    // nothing.
    if (pending.length > 0) send(pending.splice(0));
  }

  function see(id: string) {
    if (reported.has(id)) return;
    reported.add(id);
    pending.push(id);
    timer ??= setTimeout(flush, BATCH_MS);
  }

  return { see, flush, startNewList: () => reported.clear() };
}

/** For loads of which the newest counts: each ends only once those that have overtaken it have ended as well. */
export function createRelay() {
  let newest: Promise<unknown> | undefined;

  return async (load: () => Promise<unknown>): Promise<void> => {
    newest = load();
    let ended: typeof newest;
    do {
      ended = newest;
      await ended;
    } while (ended !== newest);
  };
}

/** Loads after news. Those that come meanwhile wait for the answer, which they would otherwise put off for as long as they come. */
export function createFollowUp() {
  let isLoading = false;
  /** The newest: another list may be open by the time of the answer. */
  let next: (() => Promise<unknown>) | undefined;

  return async (load: () => Promise<unknown>) => {
    next = load;
    if (isLoading) return;
    isLoading = true;
    while (next) {
      const begin = next;
      next = undefined;
      await begin();
    }
    isLoading = false;
  };
}

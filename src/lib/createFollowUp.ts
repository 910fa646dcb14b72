/** Loads after news. Those that come meanwhile wait for the answer, which they would otherwise put off for as long as they come. */
export function createFollowUp() {
  let isLoading = false;
  let hasNews = false;

  return async (load: () => Promise<unknown>) => {
    hasNews = true;
    if (isLoading) return;
    isLoading = true;
    while (hasNews) {
      hasNews = false;
      await load();
    }
    isLoading = false;
  };
}

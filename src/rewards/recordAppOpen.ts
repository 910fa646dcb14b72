/** @provisional Counts today in the daily streak. */
export async function recordAppOpen(): Promise<void> {}

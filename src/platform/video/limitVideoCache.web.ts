/** A browser limits its own. */
export async function limitVideoCache(): Promise<void> {}

/** @provisional Refreshes the member's region. */
export async function refreshRegion(): Promise<void> {}

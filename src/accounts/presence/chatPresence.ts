/**
 * Marks the member offline in chat.
 * @provisional
 */
export async function authLogOut(_userId: string): Promise<void> {}

/** @provisional Marks the member online and offline as the app comes and goes. */
export function handleAppStateChange(_userId: string | undefined): void {}

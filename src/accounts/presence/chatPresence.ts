/**
 * Marks the member offline in chat.
 * @provisional
 */
export async function authLogOut(_userId: string): Promise<void> {}

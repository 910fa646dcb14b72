/**
 * Removes the device wallet's key and recovery phrase.
 * @provisional No wallet is stored yet.
 */
export async function deleteLocalWallet(): Promise<void> {}

/** @provisional The address of the wallet on this phone. */
export async function getCachedWalletAddress(): Promise<string | null> {
  return null;
}

/** @provisional Whether a wallet was ever made on this phone. */
export async function hasEverCreatedWallet(): Promise<boolean> {
  return false;
}

import { getCachedWalletAddress, hasEverCreatedWallet } from '@/money/keys/record/phoneWallet';

export type ResumeFrom = 'none' | 'C' | 'D';

/** Where the set-up goes on. Null when a wallet exists that it cannot see: the pay home unlocks that one. */
export async function findSetupEntry(hasSmartAccount: boolean): Promise<ResumeFrom | null> {
  const [address, everCreated] = await Promise.all([getCachedWalletAddress(), hasEverCreatedWallet()]);
  if (address) return hasSmartAccount ? 'D' : 'C';
  return hasSmartAccount || everCreated ? null : 'none';
}

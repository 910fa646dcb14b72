/*
 * Signs a statement of the address change with the new wallet's key and posts both to the server.
 */
import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { watchAccount } from '@/lib/accountChange';
import { unwrapData } from '@/lib/read';
import { loadChain } from '@/money/keys/chain/loadChain';

interface Rotation {
  oldAddress: string;
  newAddress: string;
  migrationTxHashes: string[];
}

/** Moves the member's binding to `newAddress`, with the signature of that address's key as proof. */
export async function syncWalletRotated(rotation: Rotation, privateKey: string): Promise<unknown> {
  // Taken before the first await, so a switch during loading or signing is noticed and the request
  // never goes out for another member.
  const isSameMember = watchAccount();
  const { privateKeyToAccount } = await loadChain();
  const signer = privateKeyToAccount(privateKey);
  const signatureMessage = `Corvanta wallet rotation: ${rotation.oldAddress} -> ${rotation.newAddress} at ${new Date().toISOString()}`;
  const signature = await signer.signMessage({ message: signatureMessage });

  if (!isSameMember()) throw new Error('MIGRATION_OF_ANOTHER_MEMBER');
  // The message travels with its signature because its timestamp cannot be rebuilt from the other
  // fields.
  const answer = await mainApi.post('user/me/wallet-rotated', {
    ...rotation,
    walletType: 'bip39',
    signature,
    signatureMessage,
  });
  return unwrapData(requireRecord(answer));
}

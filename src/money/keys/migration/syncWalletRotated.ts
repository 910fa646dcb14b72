import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { watchAccount } from '@/lib/accountChange';
import { unwrapData } from '@/lib/read';
import { loadChain } from '@/money/keys/chain/loadChain';
import { exportPrivateKey } from '@/money/keys/localWallet';

import { migrationRecord } from './migrationRecord';
import { readPendingWallet, type PendingWallet } from './pendingWallet';

interface Rotation {
  oldAddress: string;
  newAddress: string;
  migrationTxHashes: string[];
}

async function findPendingWallet(address: string) {
  // The recorded address spares a prompt for a phrase that cannot be the one.
  return (await migrationRecord.readNewAddress()) === address ? readPendingWallet() : null;
}

/** The pending phrase signs for its own address only. Any other rotation is no part of a migration. */
async function unlockKeyOf(address: string, unlocked?: PendingWallet): Promise<string> {
  const pending = unlocked ?? (await findPendingWallet(address));
  if (pending?.address === address) {
    await migrationRecord.writeStep('syncing');
    return pending.privateKey;
  }
  const deviceKey = await exportPrivateKey('Conferma per ri-associare il tuo wallet');
  if (!deviceKey) throw new Error('REBIND_KEY_UNAVAILABLE');
  return deviceKey;
}

/** Moves the member's binding to `newAddress`, with that address's signature as proof. */
export async function syncWalletRotated(rotation: Rotation, unlocked?: PendingWallet): Promise<unknown> {
  const isSameMember = watchAccount();
  const { privateKeyToAccount } = await loadChain();
  const signer = privateKeyToAccount(await unlockKeyOf(rotation.newAddress, unlocked));
  const signatureMessage = `Corvanta wallet rotation: ${rotation.oldAddress} -> ${rotation.newAddress} at ${new Date().toISOString()}`;
  const signature = await signer.signMessage({ message: signatureMessage });

  if (!isSameMember()) throw new Error('MIGRATION_OF_ANOTHER_MEMBER');
  const answer = await mainApi.post('user/me/wallet-rotated', {
    ...rotation,
    walletType: 'bip39',
    signature,
    signatureMessage,
  });
  return unwrapData(requireRecord(answer));
}

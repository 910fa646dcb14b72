import { sameAddress } from '@/core/format/walletAddresses';
import { env } from '@/env';
import { loadChain } from '@/money/keys/chain/loadChain';
import { keyEntry } from '@/money/keys/walletSecrets';

import { migrationRecord, type MigrationTransfer } from './migrationRecord';
import { requirePendingWallet, type PendingWallet } from './pendingWallet';

/** 0.05 POL, which stays on the old address and pays the last fee. */
export const MIGRATION_POL_RESERVE_WEI = 50_000_000_000_000_000n;

async function readLegacyPrivKey(): Promise<string> {
  const privateKey = await keyEntry.read('Confirm to migrate your wallet');
  if (!privateKey) throw new Error('LEGACY_KEY_UNAVAILABLE');
  return privateKey;
}

/**
 * Sends the CVQ and POL that are still on the old address, so it is safe to repeat. Answers the
 * transfers of this and earlier tries, each of them mined. `unlocked` spares the member a prompt.
 */
export async function transferAllToNewWallet(
  to: string,
  onProgress?: (text: string) => void,
  unlocked?: PendingWallet,
): Promise<MigrationTransfer[]> {
  const pending = unlocked ?? (await requirePendingWallet());
  if (pending.address !== to) throw new Error('MIGRATION_NEW_MNEMONIC_LOST');
  await migrationRecord.writeStep('transferring');

  const { privateKeyToAccount, createChainReader, createChainSender } = await loadChain();
  const account = privateKeyToAccount(await readLegacyPrivKey());
  const recorded = await migrationRecord.readTransfers();
  // An interrupted commit has replaced the key already.
  if (account.address === to) return recorded;
  const began = await migrationRecord.readOldAddress();
  if (began && !sameAddress(began, account.address)) throw new Error('MIGRATION_OF_ANOTHER_WALLET');
  const chain = createChainReader();
  const sender = createChainSender(account);

  onProgress?.('Checking for pending transactions…');
  if (await chain.hasPendingTransactions(account.address)) throw new Error('PENDING_TX_EXISTS');

  // Nothing is pending, so an earlier transfer that has not succeeded by now was dropped or reverted.
  const succeeded = await Promise.all(recorded.map(({ txHash }) => chain.hasSucceeded(txHash)));
  const transfers = recorded.filter((_, index) => succeeded[index]);

  async function recordAndConfirm(transfer: MigrationTransfer) {
    transfers.push(transfer);
    await migrationRecord.writeTransfers(transfers);
    await chain.waitForSuccess(transfer.txHash);
  }

  onProgress?.('Checking vCVQ on-chain balance…');
  const tokens = await chain.getTokenBalance(env.cvqTokenAddress, account.address);
  if (tokens > 0n) {
    onProgress?.('Transferring vCVQ on-chain to new wallet…');
    await recordAndConfirm({
      symbol: 'CVQ',
      amountWei: String(tokens),
      txHash: await sender.sendToken(env.cvqTokenAddress, to, tokens),
    });
  }

  onProgress?.('Checking POL balance…');
  const spare = (await chain.getPolBalance(account.address)) - MIGRATION_POL_RESERVE_WEI;
  if (spare > 0n) {
    onProgress?.('Transferring POL to new wallet…');
    await recordAndConfirm({
      symbol: 'POL',
      amountWei: String(spare),
      txHash: await sender.sendPol(to, spare),
    });
  }
  return transfers;
}

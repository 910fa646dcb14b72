import { sameAddress } from '@/core/format/walletAddresses';
import { env } from '@/env';
import { loadChain } from '@/money/keys/chain/loadChain';
import type { PhoneWallet } from '@/money/keys/record/phoneWallet';

import { migrationRecord, type MigrationTransfer } from './migrationRecord';

/** 0.05 POL, which stays on the old address and pays the last fee. */
export const MIGRATION_POL_RESERVE_WEI = 50_000_000_000_000_000n;

const TOKENS = [
  { symbol: 'CVQ', name: 'vCVQ', contract: env.cvqTokenAddress },
  { symbol: 'USDC', name: 'USDC', contract: env.usdcTokenAddress },
] as const;

async function readLegacyPrivKey({ key }: PhoneWallet): Promise<string> {
  const privateKey = await key.read('Confirm to migrate your wallet');
  if (!privateKey) throw new Error('LEGACY_KEY_UNAVAILABLE');
  return privateKey;
}

/**
 * Sends the tokens and the POL that are still on the old address, so it is safe to repeat. Answers the
 * transfers of this and earlier tries, each of them mined.
 */
export async function transferAllToNewWallet(
  wallet: PhoneWallet,
  to: string,
  onProgress: (text: string) => void,
): Promise<MigrationTransfer[]> {
  const record = migrationRecord(wallet);
  await record.writeStep('transferring');

  const { privateKeyToAccount, createChainReader, createChainSender } = await loadChain();
  const account = privateKeyToAccount(await readLegacyPrivKey(wallet));
  const recorded = await record.readTransfers();
  // An interrupted commit has replaced the key already.
  if (account.address === to) return recorded;
  const began = await record.readOldAddress();
  if (began && !sameAddress(began, account.address)) throw new Error('MIGRATION_OF_ANOTHER_WALLET');
  const chain = createChainReader();
  const sender = createChainSender(account);

  onProgress('Checking for pending transactions…');
  if (await chain.hasPendingTransactions(account.address)) throw new Error('PENDING_TX_EXISTS');

  // Nothing is pending, so an earlier transfer that has not succeeded by now was dropped or reverted.
  const succeeded = await Promise.all(recorded.map(({ txHash }) => chain.hasSucceeded(txHash)));
  const transfers = recorded.filter((_, index) => succeeded[index]);

  async function recordAndConfirm(transfer: MigrationTransfer) {
    transfers.push(transfer);
    await record.writeTransfers(transfers);
    await chain.waitForSuccess(transfer.txHash);
  }

  for (const { symbol, name, contract } of TOKENS) {
    if (!contract) continue;
    onProgress(`Checking ${name} on-chain balance…`);
    const balance = await chain.getTokenBalance(contract, account.address);
    if (balance === 0n) continue;
    onProgress(`Transferring ${name} on-chain to new wallet…`);
    await recordAndConfirm({
      symbol,
      amountWei: String(balance),
      txHash: await sender.sendToken(contract, to, balance),
    });
  }

  onProgress('Checking POL balance…');
  const spare = (await chain.getPolBalance(account.address)) - MIGRATION_POL_RESERVE_WEI;
  if (spare > 0n) {
    onProgress('Transferring POL to new wallet…');
    await recordAndConfirm({
      symbol: 'POL',
      amountWei: String(spare),
      txHash: await sender.sendPol(to, spare),
    });
  }
  return transfers;
}

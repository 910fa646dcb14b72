import { loadPendingSwap, savePendingSwap, type PendingSwap } from '@/money/keys/record/pendingSwap';
import type { PhoneWallet } from '@/money/keys/record/phoneWallet';
import { readWalletStep } from '@/money/keys/record/walletStep';
import { holdWallet } from '@/money/keys/record/walletTurns';

import { sendPolToTreasury } from './sendPolToTreasury';

export interface Deposit {
  treasury: string;
  address: string;
  wei: bigint;
}

/** By the suffix of the wallet. */
const underWay = new Map<string, Promise<PendingSwap>>();

/** On record before it leaves the phone, because the app may be closed before the node answers. */
async function send(wallet: PhoneWallet, { treasury, address, wei }: Deposit): Promise<PendingSwap> {
  // The server may know the new address already, and would not credit what comes from the old one.
  if ((await readWalletStep(wallet)) === 'migrating') throw new Error('MIGRATION_UNFINISHED');
  // Whatever is still on record was lost by the chain.
  const replaces = await loadPendingSwap(wallet);
  const recordOf = (txHash: string): PendingSwap => ({
    txHash,
    amountPOLWei: String(wei),
    smartAccountAddress: address,
    ts: Date.now(),
    ...(replaces && { replaces }),
  });
  const swap = recordOf(
    await sendPolToTreasury({
      wallet,
      treasury,
      amountPOLWei: wei,
      onSubmit: (txHash) => savePendingSwap(wallet, { ...recordOf(txHash), isInDoubt: true }),
    }),
  );
  await savePendingSwap(wallet, swap);
  return swap;
}

/** There is one deposit at a time from a wallet: it outlives the screen that began it. */
export function sendDeposit(wallet: PhoneWallet, deposit: Deposit): Promise<PendingSwap> {
  const earlier = underWay.get(wallet.suffix);
  if (earlier) return earlier;
  const sent = holdWallet(wallet, () => send(wallet, deposit)).finally(() => underWay.delete(wallet.suffix));
  underWay.set(wallet.suffix, sent);
  return sent;
}

/** Waits until the deposit under way has been sent or has failed. */
export async function settleDeposit({ suffix }: PhoneWallet): Promise<void> {
  await underWay.get(suffix)?.catch(() => undefined);
}

export const isDepositUnderWay = ({ suffix }: PhoneWallet) => underWay.has(suffix);

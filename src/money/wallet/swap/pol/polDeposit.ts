import { loadPendingSwap, savePendingSwap, type PendingSwap } from './pendingSwap';
import { sendPolToTreasury } from './sendPolToTreasury';

interface Deposit {
  treasury: string;
  address: string;
  wei: bigint;
}

let underWay: Promise<PendingSwap> | undefined;

/** On record before it leaves the phone, because the app may be closed before the node answers. */
async function send({ treasury, address, wei }: Deposit): Promise<PendingSwap> {
  const recordOf = (txHash: string) => ({
    txHash,
    amountPOLWei: String(wei),
    smartAccountAddress: address,
    ts: Date.now(),
  });
  const swap = recordOf(
    await sendPolToTreasury({
      treasury,
      amountPOLWei: wei,
      onSubmit: (txHash) => savePendingSwap({ ...recordOf(txHash), isInDoubt: true }),
    }),
  );
  await savePendingSwap(swap);
  return swap;
}

/** There is one deposit at a time in the app: it outlives the screen that began it. */
export function sendDeposit(deposit: Deposit): Promise<PendingSwap> {
  underWay ??= send(deposit).finally(() => (underWay = undefined));
  return underWay;
}

/** The deposit on record, once the one under way has been sent or has failed. */
export async function settledDeposit(): Promise<PendingSwap | null> {
  await underWay?.catch(() => undefined);
  return loadPendingSwap();
}

export const isDepositUnderWay = () => underWay !== undefined;

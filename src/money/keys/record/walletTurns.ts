import { createQueue } from '@/lib/createQueue';

import type { PhoneWallet } from './phoneWallet';

const inTurn = createQueue();
/** The wallets that are in the middle of something, by their suffix. */
const held = new Set<string>();

function refuseIfHeld({ suffix }: PhoneWallet) {
  if (held.has(suffix)) throw new Error('WALLET_BUSY');
}

/** For whatever writes or erases a key. Waits for the one before it, and is refused while the wallet is held. */
export const inWalletTurn = <Result>(
  findWallet: () => Promise<PhoneWallet>,
  task: (wallet: PhoneWallet) => Promise<Result>,
): Promise<Result> =>
  inTurn(async () => {
    const wallet = await findWallet();
    refuseIfHeld(wallet);
    return task(wallet);
  });

/** For what takes minutes, such as a migration: nobody else changes the wallet before it has ended. */
export async function holdWallet<Result>(wallet: PhoneWallet, task: () => Promise<Result>): Promise<Result> {
  await inTurn(async () => {
    refuseIfHeld(wallet);
    held.add(wallet.suffix);
  });
  try {
    return await task();
  } finally {
    held.delete(wallet.suffix);
  }
}

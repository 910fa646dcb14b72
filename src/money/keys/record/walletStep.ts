import { sameAddress } from '@/core/format/walletAddresses';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { migrationRecord } from '@/money/keys/migration/migrationRecord';

import { findOpenDeposit } from './findOpenDeposit';
import type { PhoneWallet } from './phoneWallet';

export type WalletStep =
  | 'none'
  | 'made'
  /** The server has its address, too. */
  | 'bound'
  /** Funds may be on their way to the new wallet, or there. */
  | 'migrating'
  /** A deposit has left, and what it buys has not arrived. */
  | 'paying in';

async function isMigrating(wallet: PhoneWallet): Promise<boolean> {
  const record = migrationRecord(wallet);
  const step = await record.readStep();
  return step !== undefined && !['started', 'done'].includes(step) && !(await record.isOfAnotherWallet());
}

/** Read from what the phone holds, so that it cannot differ from it. Whatever begins or ends something asks first. */
export async function readWalletStep(wallet: PhoneWallet): Promise<WalletStep> {
  if (await findOpenDeposit(wallet)) return 'paying in';
  if (await isMigrating(wallet)) return 'migrating';
  const address = await wallet.readAddress();
  if (!address && !(await wallet.key.exists())) return 'none';
  return sameAddress(address, getCurrentUser()?.smartAccountAddress) ? 'bound' : 'made';
}

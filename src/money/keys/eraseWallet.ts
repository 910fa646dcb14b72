import { migrationRecord } from './migration/migrationRecord';
import { myWallet, type PhoneWallet } from './record/phoneWallet';
import { inWalletTurn } from './record/walletTurns';

/**
 * In its turn. The flags go last: while a secret stays on the phone, the wallet still shows and can be deleted again. A
 * finished migration holds a second copy of the live phrase, but an unfinished one may be the only way to funds.
 */
export async function eraseWallet(wallet: PhoneWallet): Promise<void> {
  await wallet.key.remove();
  await wallet.phrase.remove();
  const migration = migrationRecord(wallet);
  if ((await migration.readStep()) === 'done') await migration.clear();
  await wallet.forget();
}

/** An app that ended in the middle of a deletion still shows the address, to which nothing may be sent any more. */
export const finishErasing = () =>
  inWalletTurn(myWallet, async (wallet) => {
    if (!(await wallet.readAddress())) return;
    if (!(await wallet.key.exists()) && !(await wallet.phrase.exists())) await eraseWallet(wallet);
  });

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { sameAddress } from '@/core/format/walletAddresses';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { onAccountChange } from '@/lib/accountChange';
import { createEmitter } from '@/lib/createEmitter';
import { createStore, type ReadableStore } from '@/lib/createStore';
import { sameId } from '@/lib/sameId';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { findOpenDeposit } from '@/money/keys/record/findOpenDeposit';
import { myWallet, type PhoneWallet } from '@/money/keys/record/phoneWallet';
import { holdWallet } from '@/money/keys/record/walletTurns';

import { commitMigration } from './commitMigration';
import { migrationRecord, type MigrationTransfer } from './migrationRecord';
import { requirePendingWallet, type PendingWallet } from './pendingWallet';
import { syncWalletRotated } from './syncWalletRotated';
import { transferAllToNewWallet } from './transferAllToNewWallet';

export type MigrationOutcome =
  | { phase: 'done'; newAddress: string; transfers: MigrationTransfer[] }
  | { phase: 'error'; errorText: string };

const activity = createStore<string | null>(null);
const outcomes = createEmitter<MigrationOutcome>();

/** What the run is doing, or null while there is none. A run outlives its screen and its member. */
export const migrationActivity: ReadableStore<string | null> = activity;
export const onMigrationEnd = outcomes.subscribe;

const memberLeft = () => new Error('MIGRATION_OF_ANOTHER_MEMBER');

/** A request that an account switch overtakes never settles, and would hold the run for good. */
function unlessMemberLeaves(request: Promise<unknown>) {
  return new Promise((resolve, reject) => {
    const stopWatching = onAccountChange(() => reject(memberLeft()));
    request.then(resolve, reject).finally(stopWatching);
  });
}

/** An earlier notice may have been undone since, so only the member's record tells whether one is due. */
async function tellServer(oldAddress: string, pending: PendingWallet, transfers: MigrationTransfer[]) {
  const bound = (await fetchOwnUser())?.smartAccountAddress;
  const leaving = bound || oldAddress;
  if (sameAddress(leaving, pending.address)) return;
  const migrationTxHashes = transfers.map(({ txHash }) => txHash);
  await syncWalletRotated(
    { oldAddress: leaving, newAddress: pending.address, migrationTxHashes },
    pending.privateKey,
  );
}

async function migrate(
  wallet: PhoneWallet,
  memberId: string | undefined,
  newAddress: string,
): Promise<MigrationTransfer[]> {
  // What was bought is credited to the old address, whose key is about to go.
  if (await findOpenDeposit(wallet)) throw new Error('DEPOSIT_NOT_CREDITED');
  const pending = await requirePendingWallet(wallet);
  if (pending.address !== newAddress) throw new Error('MIGRATION_NEW_MNEMONIC_LOST');
  const oldAddress = (await migrationRecord(wallet).readOldAddress()) ?? (await wallet.readAddress()) ?? '';

  // Even on a resume: funds may have reached the old address since, and its key is about to go.
  const transfers = await transferAllToNewWallet(wallet, newAddress, activity.set);
  if (!sameId(memberId, getCurrentUser()?.id)) throw memberLeft();

  activity.set('Notifying the server of the new address…');
  await unlessMemberLeaves(tellServer(oldAddress, pending, transfers));

  activity.set('Replacing wallet on this device…');
  await commitMigration(wallet, pending);
  await noteWalletFacts(memberId, { smartAccountAddress: newAddress });
  return transfers;
}

/** Transfers, tells the server and commits. Does nothing beside another run. Never rejects. */
export async function runMigration(newAddress: string): Promise<void> {
  if (activity.get() !== null) return;
  activity.set('Unlocking legacy wallet with biometrics…');
  try {
    const memberId = getCurrentUser()?.id;
    const wallet = await myWallet();
    const transfers = await holdWallet(wallet, () => migrate(wallet, memberId, newAddress));
    outcomes.emit({ phase: 'done', newAddress, transfers });
  } catch (error) {
    outcomes.emit({ phase: 'error', errorText: friendlyWalletError(error) });
  }
  activity.set(null);
}

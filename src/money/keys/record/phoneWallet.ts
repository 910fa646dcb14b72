import { getAccountUsers } from '@/accounts/saved/accountUsers';
import { sameAddress } from '@/core/format/walletAddresses';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { storage } from '@/platform/storage';

import { walletMarkers } from './walletMarkers';
import { readWalletRecord, updateWalletRecord, type WalletOwners } from './walletRecord';
import { walletSecret } from './walletSecret';

/** Of a migration that an earlier version began. */
const MIGRATION_MEMBER_KEY = 'corvanta.migration.member_id.v1';
const MIGRATION_ADDRESS_KEYS = ['corvanta.migration.old_address.v1', 'corvanta.migration.new_address.v1'];

/**
 * What the phone keeps of one member's wallet. All of its names end in `suffix`, so no member's key is ever written
 * over another's. An operation that waits takes its wallet once, at its start: somebody else may sign in meanwhile.
 */
const walletNamed = (suffix: string, migrationSuffix: string) => ({
  suffix,
  /** A sign-up on an earlier version erased the wallet, but left its migration to the next one. */
  migrationSuffix,
  key: walletSecret(`com.corvanta.app.wallet-key${suffix}`),
  phrase: walletSecret(`com.corvanta.app.wallet-mnemonic${suffix}`),
  /** The phrase of the wallet that a migration is moving to. */
  pendingPhrase: walletSecret(`corvanta.migration.new_mnemonic.v1${migrationSuffix}`),
  ...walletMarkers(suffix),
});

export type PhoneWallet = ReturnType<typeof walletNamed>;

/** Its names are those of earlier versions, which knew one wallet and no owner. */
const first = walletNamed('', '');

async function holdsWallet(wallet: PhoneWallet): Promise<boolean> {
  if ((await wallet.readAddress()) || (await wallet.wasEverCreated())) return true;
  return (await wallet.key.exists()) || wallet.phrase.exists();
}

const isEmpty = async (wallet: PhoneWallet) =>
  !(await holdsWallet(wallet)) && !(await wallet.pendingPhrase.exists());

/** Whom the phone's own records name as the one whose account holds the first wallet, or who was upgrading it. */
async function findEarlierOwner(migrating: string | undefined): Promise<string | undefined> {
  const address = await first.readAddress();
  if (!address) return undefined;

  const bound = [getCurrentUser(), ...(await getAccountUsers())].filter((user) =>
    sameAddress(user?.smartAccountAddress, address),
  );
  const ids = new Set(bound.map((user) => user?.id));
  if (ids.size === 1) return [...ids][0];

  const [from, to] = await Promise.all(MIGRATION_ADDRESS_KEYS.map(storage.getItem));
  const isOfAnotherWallet = from && !sameAddress(from, address) && !sameAddress(to, address);
  return isOfAnotherWallet ? undefined : migrating;
}

/** Whoever was faster keeps it. */
const noteOwners = (owners: WalletOwners) =>
  updateWalletRecord((record) => (record.owner ? record : { ...record, ...owners }));

async function readOwners(): Promise<WalletOwners> {
  const record = await readWalletRecord();
  if (record.owner) return record;
  // On record for good, because the end of the migration takes its own note of it along.
  const migrating = record.migrating ?? ((await storage.getItem(MIGRATION_MEMBER_KEY)) || undefined);
  const owner = await findEarlierOwner(migrating);
  return owner || migrating !== record.migrating ? noteOwners({ owner, migrating }) : record;
}

function walletOf(memberId: string | undefined, { owner, migrating = owner }: WalletOwners) {
  const suffixFor = (member: string | undefined) => (member === memberId ? '' : `.${memberId}`);
  return walletNamed(suffixFor(owner), suffixFor(migrating));
}

/** The signed-in member's, whether or not there is a key yet. */
export async function myWallet(): Promise<PhoneWallet> {
  const memberId = getCurrentUser()?.id;
  return walletOf(memberId, await readOwners());
}

/** Where the member's next wallet goes. The first to make one gets the plain names, for good. */
export async function walletToFill(): Promise<PhoneWallet> {
  const memberId = getCurrentUser()?.id;
  const owners = await readOwners();
  const own = walletOf(memberId, owners);
  if (!memberId || owners.owner || !(await isEmpty(own)) || !(await isEmpty(first))) return own;
  return walletOf(memberId, await noteOwners({ owner: memberId }));
}

/** A wallet from an earlier version of which nobody knows whose it is. Null for a member who has one of their own. */
export async function findUnclaimedWallet(): Promise<PhoneWallet | null> {
  const memberId = getCurrentUser()?.id;
  const owners = await readOwners();
  if (owners.owner || !memberId || (await holdsWallet(walletOf(memberId, owners)))) return null;
  return (await holdsWallet(first)) ? first : null;
}

/** After the signed-in member has said that it is theirs, and the server has agreed. */
export const claimWallet = () => noteOwners({ owner: getCurrentUser()?.id });

/** Never prompts. Null without a wallet, and while its address is lost or the storage cannot be read. */
export const getCachedWalletAddress = () =>
  myWallet().then(
    (wallet) => wallet.readAddress(),
    () => null,
  );

/** Also true of a wallet that may be somebody else's: the pay home finds that out. */
export async function hasEverCreatedWallet(): Promise<boolean> {
  try {
    return (await (await myWallet()).wasEverCreated()) || (await findUnclaimedWallet()) !== null;
  } catch {
    return false;
  }
}

/** The member has shown that they have the phrase. Never rejects. */
export const markBackedUp = () =>
  myWallet().then(
    (wallet) => wallet.writeBackedUp(true),
    () => undefined,
  );

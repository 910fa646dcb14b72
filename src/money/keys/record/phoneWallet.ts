import { getAccountUsers } from '@/accounts/saved/accountUsers';
import { sameAddress } from '@/core/format/walletAddresses';
import { quietStorage } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';

import { walletMarkers } from './walletMarkers';
import { readWalletRecord, updateWalletRecord } from './walletRecord';
import { walletSecret } from './walletSecret';

/** The member of a migration that an earlier version began. */
const MIGRATION_MEMBER_KEY = 'corvanta.migration.member_id.v1';

/**
 * What the phone keeps of one member's wallet. All of its names end in `suffix`, so no member's key is ever written
 * over another's. An operation that waits takes its wallet once, at its start: somebody else may sign in meanwhile.
 */
const walletNamed = (suffix: string) => ({
  suffix,
  key: walletSecret(`com.corvanta.app.wallet-key${suffix}`),
  phrase: walletSecret(`com.corvanta.app.wallet-mnemonic${suffix}`),
  /** The phrase of the wallet that a migration is moving to. */
  pendingPhrase: walletSecret(`corvanta.migration.new_mnemonic.v1${suffix}`),
  ...walletMarkers(suffix),
});

export type PhoneWallet = ReturnType<typeof walletNamed>;

/** Its names are those of earlier versions, which knew one wallet and no owner. */
const first = walletNamed('');

async function isEmpty(wallet: PhoneWallet): Promise<boolean> {
  if ((await wallet.readAddress()) || (await wallet.wasEverCreated())) return false;
  const held = await Promise.all([
    wallet.key.exists(),
    wallet.phrase.exists(),
    wallet.pendingPhrase.exists(),
  ]);
  return !held.includes(true);
}

/** Whom the phone's own records name as the one whose account holds the first wallet. */
async function findEarlierOwner(): Promise<string | undefined> {
  const migrating = await quietStorage.getText(MIGRATION_MEMBER_KEY);
  if (migrating) return migrating;
  const address = await first.readAddress();
  if (!address) return undefined;

  const bound = [getCurrentUser(), ...(await getAccountUsers())].filter((user) =>
    sameAddress(user?.smartAccountAddress, address),
  );
  const ids = new Set(bound.map((user) => user?.id));
  return ids.size === 1 ? [...ids][0] : undefined;
}

/** Whoever was faster keeps it. */
const claimFirstWallet = (memberId: string | undefined) =>
  updateWalletRecord((record) => ({ ...record, owner: record.owner ?? memberId }));

async function readOwner(): Promise<string | undefined> {
  const { owner } = await readWalletRecord();
  if (owner) return owner;
  const earlier = await findEarlierOwner();
  if (earlier) await claimFirstWallet(earlier);
  return earlier;
}

const walletOf = (memberId: string | undefined, owner: string | undefined) =>
  owner === memberId ? first : walletNamed(`.${memberId}`);

/** The signed-in member's, whether or not there is a key yet. */
export async function myWallet(): Promise<PhoneWallet> {
  const memberId = getCurrentUser()?.id;
  return walletOf(memberId, await readOwner());
}

/** Where the member's next wallet goes. The first to make one gets the plain names, for good. */
export async function walletToFill(): Promise<PhoneWallet> {
  const memberId = getCurrentUser()?.id;
  const owner = await readOwner();
  const own = walletOf(memberId, owner);
  if (owner || own === first || !(await isEmpty(own)) || !(await isEmpty(first))) return own;
  return walletOf(memberId, (await claimFirstWallet(memberId)).owner);
}

/** A wallet from an earlier version of which nobody knows whose it is. Null for a member who has one of their own. */
export async function findUnclaimedWallet(): Promise<PhoneWallet | null> {
  const memberId = getCurrentUser()?.id;
  const owner = await readOwner();
  const own = walletOf(memberId, owner);
  return owner || own === first || !(await isEmpty(own)) || (await isEmpty(first)) ? null : first;
}

/** After the signed-in member has said that it is theirs, and the server has agreed. */
export const claimWallet = () => claimFirstWallet(getCurrentUser()?.id);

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

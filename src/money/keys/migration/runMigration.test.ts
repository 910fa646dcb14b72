/*
 * Runs whole wallet migrations against a sandboxed server and chain and a fake device, breaking
 * off each one at a different point. A case gets its new wallet from startMigration, hands the
 * address to migrateTo, then compares what the device, the server and the chain hold. The common
 * thread is the order transfer, notice, commit: a run that stops early must leave enough behind
 * for the next to finish without sending funds twice or losing a key. Every case starts from the
 * member, old wallet and balances set in beforeEach.
 */
import { waitFor } from '@testing-library/react-native';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { privateKeyToAccount, createChainSender } from '@/money/keys/chain/chainLibrary';
import { eraseWallet } from '@/money/keys/eraseWallet';
import { createLocalWallet, loadLocalWallet } from '@/money/keys/localWallet';
import { clearPendingSwap, savePendingSwap } from '@/money/keys/record/pendingSwap';
import { getCachedWalletAddress, myWallet } from '@/money/keys/record/phoneWallet';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import {
  ADDRESS_KEY,
  KEY_SERVICE,
  PENDING_SERVICE,
  PHRASE_SERVICE,
  secretOf,
  leaveOldWallet,
} from '@/testing/walletFixtures';

import { getMigrationProgress, hasKeptPhrase } from './migrationRecord';
import { onMigrationEnd, runMigration, type MigrationOutcome } from './runMigration';
import { startMigration } from './startMigration';

const sandbox = setUpSandbox();
/**
 * The path that syncWalletRotated posts to. Cases make it fail, garble its answer or count its
 * requests.
 */
const NOTICE = 'user/me/wallet-rotated';
const legacyKey = `0x${'17'.repeat(32)}`;
const legacy = privateKeyToAccount(legacyKey);
const stranger = `0x${'12'.repeat(20)}`;

const balancesOf = (address: string) => sandbox.read<Record<string, string>>(`chain/balances/${address}`);
/**
 * Asks the sandbox and not the app's store, so the server's binding can be compared with what the
 * device believes.
 */
const boundAddress = async () => (await sandbox.signIn()).user.smartAccountAddress;
const eventually = (check: () => Promise<void>) => waitFor(check);
/**
 * A transfer is recorded before its confirmation is awaited, so while mining is held a single
 * entry means that CVQ was sent and the run is now waiting.
 */
const tokenTransferSent = () =>
  eventually(async () => expect((await getMigrationProgress())?.transferredTokens).toHaveLength(1));

/**
 * Gives the moved symbols on success, the error text on failure, and undefined when the run
 * emitted nothing. It subscribes before the run because the outcome is emitted while runMigration
 * is still going, and runMigration itself never rejects.
 */
async function migrateTo(newAddress: string) {
  let outcome: MigrationOutcome | undefined;
  const stop = onMigrationEnd((ended) => (outcome = ended));
  await runMigration(newAddress);
  stop();
  return outcome?.phase === 'done' ? outcome.transfers.map(({ symbol }) => symbol) : outcome?.errorText;
}

// The binding is set before the sign-in, so that the signed-in user already carries the legacy
// address.
beforeEach(async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: legacy.address });
  await signInAs(sandbox);
  leaveOldWallet(legacyKey);
  await sandbox.run('chain/fund', { address: legacy.address, POL: '2', CVQ: '150' });
});

it('resumes after a failed notice with the same phrase, and sends nothing twice', async () => {
  const wallet = await startMigration();
  await sandbox.fail(NOTICE);
  // The notice comes after the transfers and before the commit, so the funds have moved but the
  // legacy key must still be there.
  expect(await migrateTo(wallet.newAddress)).toMatch(/server error/);
  expect(secretOf(KEY_SERVICE)).toBe(legacyKey);

  expect(await startMigration()).toEqual(wallet);
  // The second run finds no CVQ and less POL than the reserve, so it sends nothing and answers the
  // two recorded transfers.
  expect(await migrateTo(wallet.newAddress)).toEqual(['CVQ', 'POL']);
  // Of 2 POL, 0.05 stays behind as the reserve. The CVQ fee was paid before the POL balance was
  // read, so slightly less than 1.95 arrives.
  expect(await balancesOf(wallet.newAddress)).toMatchObject({
    CVQ: '150',
    POL: expect.stringMatching(/^1\.949/),
  });
  // Server, store and stored key must agree on the new address.
  expect([
    await boundAddress(),
    getCurrentUser()?.smartAccountAddress,
    (await loadLocalWallet())?.address,
  ]).toEqual(Array(3).fill(wallet.newAddress));
  expect(secretOf(PHRASE_SERVICE)).toBe(wallet.mnemonic);

  await eraseWallet(await myWallet());
  expect(secretOf(PENDING_SERVICE)).toBeUndefined();
});

it('never replaces a pending phrase', async () => {
  const wallet = await startMigration();
  expect(device.secureStore.entries.get(PENDING_SERVICE)?.accessControl).toBeDefined();
  // A failed read must reject. Taking it for a missing phrase would write a new one over a phrase
  // whose address may hold funds.
  device.secureStore.failNext('read');
  await expect(startMigration()).rejects.toThrow();
  // The pending phrase derives another address than the one asked for, so the run stops before any
  // transfer.
  expect(await migrateTo(stranger)).toMatch(/state was lost/);

  // An unreadable transfer list hides the progress but must not cost the phrase.
  device.storage.values.set('corvanta.migration.tx_hashes.v1', '{oops');
  expect(await getMigrationProgress()).toBeNull();
  expect(await startMigration()).toEqual(wallet);
});

it('gives the wallet of a kept phrase back when the next one is made', async () => {
  const { mnemonic, newAddress } = await startMigration();
  // Erasing in the middle of a migration keeps the pending phrase, as funds may already sit at its
  // address.
  await eraseWallet(await myWallet());
  // Cancelling the prompt must fail the creation and not fall through to a fresh phrase; the next
  // call still finds the kept one.
  device.secureStore.cancelNextRead();
  await expect(createLocalWallet()).rejects.toThrow('PRIVATE_KEY_UNAVAILABLE');

  expect(await createLocalWallet()).toMatchObject({ address: newAddress, mnemonic });
  expect([secretOf(PENDING_SERVICE), await getMigrationProgress()]).toEqual([undefined, null]);
});

it('sends nothing while the old address has a pending transaction', async () => {
  await sandbox.run('chain/mining', { held: true });
  // With mining held, this transfer stays pending on the legacy address, and the check for that
  // comes before the first send.
  await createChainSender(legacy).sendPol(stranger, 1n);
  expect(await migrateTo((await startMigration()).newAddress)).toMatch(/pending transaction/);
  expect((await getMigrationProgress())?.transferredTokens).toEqual([]);
  expect([secretOf(KEY_SERVICE), await boundAddress()]).toEqual([legacyKey, legacy.address]);
});

it('keeps the legacy key when a transfer reverts, and sends it again later', async () => {
  const { newAddress } = await startMigration();
  await sandbox.run('chain/mining', { held: true });
  const run = migrateTo(newAddress);
  await tokenTransferSent();
  // The first run is still active, so this call returns at once without emitting an outcome.
  expect(await migrateTo(newAddress)).toBeUndefined();

  // Pausing the token while the transfer waits makes it revert once mining resumes.
  await sandbox.run('chain/pause-token', { paused: true });
  await sandbox.run('chain/mining', { held: false });
  expect(await run).toBe('Please try again.');
  expect([secretOf(KEY_SERVICE), await boundAddress()]).toEqual([legacyKey, legacy.address]);

  await sandbox.run('chain/pause-token', { paused: false });
  // The reverted CVQ entry is dropped from the record and the untouched balance is sent again, so
  // CVQ is listed once.
  expect(await migrateTo(newAddress)).toEqual(['CVQ', 'POL']);
});

it('stops before the notice when another member signs in, and resumes for its own', async () => {
  const { newAddress } = await startMigration();
  await sandbox.run('chain/mining', { held: true });
  const run = migrateTo(newAddress);
  await tokenTransferSent();
  // The switch happens while the run waits for CVQ. The run compares members only after its
  // transfers, so it stops short of the notice.
  await signInAs(sandbox, 'liam');
  await sandbox.run('chain/mining', { held: false });

  expect(await run).toMatch(/Another account/);
  expect(await sandbox.requests(NOTICE)).toEqual([]);
  // The wallet records belong to a member: this one sees neither the progress nor a legacy key.
  expect(await getMigrationProgress()).toBeNull();
  await expect(startMigration()).rejects.toThrow('LEGACY_KEY_UNAVAILABLE');

  await signInAs(sandbox);
  expect(await migrateTo(newAddress)).toEqual(['CVQ', 'POL']);
});

it('finishes an interrupted commit without a second notice, and never shows the old address after it', async () => {
  const { newAddress, mnemonic } = await startMigration();
  // Both writes belong to the commit, so the server has already accepted the new address when they
  // fail.
  device.storage.failNext('write', ADDRESS_KEY);
  device.secureStore.failNext('write', PHRASE_SERVICE);
  expect(await migrateTo(newAddress)).toBe('Please try again.');
  // No address is better than the old one, to which funds could still be sent.
  expect(await getCachedWalletAddress()).toBeNull();

  await loadLocalWallet();
  expect(await migrateTo(newAddress)).toEqual(['CVQ', 'POL']);
  expect(secretOf(PHRASE_SERVICE)).toBe(mnemonic);
  // The resumed run reads the member's record, finds the new address bound and skips the notice.
  expect(await sandbox.requests(NOTICE)).toHaveLength(1);
});

it('tells the server again when the old address was bound again before the commit ended', async () => {
  const { newAddress } = await startMigration();
  // The key write fails after the notice, which leaves the legacy key beside a new address on the
  // server and in the cache.
  device.secureStore.failNext('write', KEY_SERVICE);
  expect(await migrateTo(newAddress)).toBe('Please try again.');
  expect([await boundAddress(), await getCachedWalletAddress()]).toEqual([newAddress, newAddress]);
  await sandbox.updateMember('ava', { smartAccountAddress: legacy.address });

  // An unreadable answer counts as a failed notice, so the commit must not follow. A success would
  // give an array here, not a string.
  await sandbox.garble(NOTICE);
  expect(await migrateTo(newAddress)).toEqual(expect.any(String));
  expect(secretOf(KEY_SERVICE)).toBe(legacyKey);

  expect(await migrateTo(newAddress)).toEqual(['CVQ', 'POL']);
  expect(await boundAddress()).toBe(newAddress);
});

it('leaves alone a wallet that an earlier version made after the migration began', async () => {
  const { newAddress } = await startMigration();
  const laterKey = `0x${'18'.repeat(32)}`;
  // Replaces the stored key, so the migration record now speaks of a different old wallet.
  leaveOldWallet(laterKey);
  await (await myWallet()).phrase.write('later');

  expect(await getMigrationProgress()).toBeNull();
  // This wallet has a phrase of its own, which taking over the pending migration would overwrite.
  await expect(startMigration()).rejects.toThrow('MIGRATION_OF_ANOTHER_WALLET');
  expect(await migrateTo(newAddress)).toMatch(/another wallet/);
  expect([secretOf(KEY_SERVICE), secretOf(PHRASE_SERVICE)]).toEqual([laterKey, 'later']);
  // The refused migration keeps its pending phrase too.
  expect(await hasKeptPhrase(await myWallet())).toBe(true);
});

it('moves USDC too, and nothing while a purchase has not arrived', async () => {
  await sandbox.run('chain/fund', { address: legacy.address, USDC: '10' });
  const { newAddress } = await startMigration();
  const wallet = await myWallet();
  const txHash = await createChainSender(legacy).sendPol(stranger, 1n);
  // The swap's transaction is mined, so it is the open deposit that stops the run, not the check
  // for pending transactions.
  await savePendingSwap(wallet, { txHash, amountPOLWei: '1', smartAccountAddress: legacy.address, ts: 0 });
  expect(await migrateTo(newAddress)).toMatch(/still on its way/);

  await clearPendingSwap(wallet, txHash);
  // POL goes last because it pays the fees of the token transfers.
  expect(await migrateTo(newAddress)).toEqual(['CVQ', 'USDC', 'POL']);
  expect(await balancesOf(newAddress)).toMatchObject({ USDC: '10' });
});

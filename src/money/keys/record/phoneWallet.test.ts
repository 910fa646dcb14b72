/*
 * Plays out who may use the wallet that stands under the plain, suffixless names, with a sandbox
 * for the server and a fake device for the phone. Each test leaves something on the phone or the
 * server, signs members in one after the other, and reads back addresses, secrets and bindings.
 * Order matters throughout: the first read that finds an owner writes it down for good, so later
 * sign-ins meet a settled record. The last two tests follow a deletion until the server has let go
 * of the address.
 */
import { saveAccountUser } from '@/accounts/saved/accountUsers';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { deriveWallet, privateKeyToAccount } from '@/money/keys/chain/chainLibrary';
import { eraseWallet } from '@/money/keys/eraseWallet';
import { createLocalWallet } from '@/money/keys/localWallet';
import { findSetupEntry } from '@/money/keys/onboarding/findSetupEntry';
import { noteToUnbind, settleUnbinding } from '@/money/keys/unbinding';
import { readDeviceWallet } from '@/money/wallet/home/deviceWallet';
import { rebindWallet } from '@/money/wallet/home/rebindWallet';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { KEY_SERVICE, leaveOldMigration, leaveOldWallet, secretOf } from '@/testing/walletFixtures';

import { claimWallet, findUnclaimedWallet, getCachedWalletAddress, myWallet } from './phoneWallet';

const sandbox = setUpSandbox();
/**
 * The request that binds an account to an address. Tests make it fail once to see what the phone
 * does without the server's consent.
 */
const BIND = 'PUT user/me/smart-account';
const oldKey = `0x${'17'.repeat(32)}`;
/**
 * Derived from the key, so that the wallet left on the phone and the address bound on the server
 * belong together.
 */
const { address } = privateKeyToAccount(oldKey);

/**
 * Reads the binding from the server's answer to a sign-in, not from the phone's own copy of the
 * user, which may be ahead of it.
 */
const boundTo = async (member: string) => (await sandbox.signIn(member)).user.smartAccountAddress;

it('gives each member of the phone a wallet of their own, and keeps both', async () => {
  await signInAs(sandbox, 'ava');
  const avas = await createLocalWallet();
  await signInAs(sandbox, 'liam');
  // Ava took the plain names, so Liam's end in his id: he has no address there, and a wallet with
  // a known owner is not offered to him.
  expect([await getCachedWalletAddress(), await findUnclaimedWallet(), await findSetupEntry(false)]).toEqual([
    null,
    null,
    'none',
  ]);
  const liams = await createLocalWallet();
  await eraseWallet(await myWallet());

  await signInAs(sandbox, 'ava');
  expect([await getCachedWalletAddress(), secretOf(KEY_SERVICE)]).toEqual([
    avas.address,
    expect.stringMatching(/^0x/),
  ]);
  expect(liams.address).not.toBe(avas.address);
});

describe('a wallet from an earlier version', () => {
  beforeEach(() => leaveOldWallet(oldKey));

  it('is at once that of the member whose account holds it, also without a line', async () => {
    // In lower case, so that the match with the cached address cannot depend on the case of its
    // letters.
    await sandbox.updateMember('ava', { smartAccountAddress: address.toLowerCase() });
    await signInAs(sandbox, 'ava');
    // From here on the server gives no answer, so the owner has to come from what the phone
    // already holds.
    await sandbox.drop('user/me', { times: Infinity });
    expect(await getCachedWalletAddress()).toBe(address);

    await signInAs(sandbox, 'liam');
    expect([await getCachedWalletAddress(), await findUnclaimedWallet()]).toEqual([null, null]);
  });

  it.each([
    [
      'a saved account',
      async () => {
        await sandbox.updateMember('ava', { smartAccountAddress: address });
        const { user } = await sandbox.signIn('ava');
        await saveAccountUser(user.id, user);
      },
    ],
    [
      'the migration that it began',
      async () => void device.storage.values.set('corvanta.migration.member_id.v1', '1'),
    ],
  ])('is not offered to the next member when %s names its owner', async (_, arrange) => {
    // Ava never signs in on this phone here. Her saved user, or the member id of the migration, is
    // all that speaks for her.
    await arrange();
    await signInAs(sandbox, 'liam');
    expect([await getCachedWalletAddress(), await findUnclaimedWallet()]).toEqual([null, null]);
  });

  it('is not that of the member whose upgrade outlived an earlier one, and who alone gets back to its words', async () => {
    const phrase = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
    const upgraded = await deriveWallet(phrase);
    // Neither address of the migration is that of the old wallet, so it proves nothing about the
    // owner. Ava is noted as `migrating` only: her key goes under `.1`, while her pending phrase
    // keeps the plain name.
    leaveOldMigration({ memberId: '1', from: `0x${'34'.repeat(20)}`, to: upgraded.address, phrase });
    await signInAs(sandbox, 'ava');
    expect(await getCachedWalletAddress()).toBeNull();

    await sandbox.updateMember('liam', { smartAccountAddress: address });
    await signInAs(sandbox, 'liam');
    // Now the binding names Liam as owner. He gets the plain key, but a pending phrase under his
    // own suffix, where there is none.
    const liams = await myWallet();
    expect([await liams.readAddress(), await liams.pendingPhrase.exists()]).toEqual([address, false]);

    await signInAs(sandbox, 'ava');
    expect(await getCachedWalletAddress()).toBeNull();
    // Built from the pending phrase, and written under Ava's suffix, so the plain entry still
    // holds Liam's key.
    expect((await createLocalWallet()).address).toBe(upgraded.address);
    expect(secretOf(KEY_SERVICE)).toBe(oldKey);
  });

  it('is asked about when nobody knows whose it is, and is theirs only once the server has agreed', async () => {
    await signInAs(sandbox, 'liam');
    expect([await getCachedWalletAddress(), await findSetupEntry(false)]).toEqual([null, null]);
    expect(await findUnclaimedWallet()).not.toBeNull();

    await sandbox.fail(BIND, { status: 403 });
    // Refused by the server, so no owner may be noted yet. The same call succeeds below, because
    // only one request was set to fail.
    await rebindWallet({ local: address, remote: null });
    expect(await getCachedWalletAddress()).toBeNull();
    await rebindWallet({ local: address, remote: null });
    expect([await getCachedWalletAddress(), await boundTo('liam')]).toEqual([address, address]);

    await signInAs(sandbox, 'ava');
    // Comes too late: `noteOwners` leaves a record that has an owner as it is.
    await claimWallet();
    expect(await getCachedWalletAddress()).toBeNull();
  });

  it('is not asked about where the account was bound to it since the member signed in', async () => {
    await signInAs(sandbox, 'ava');
    // Only after the sign-in, so the phone's copy of the user does not know of the address yet.
    await sandbox.updateMember('ava', { smartAccountAddress: address });
    expect(await readDeviceWallet(false)).toEqual({ address, isUnclaimed: false });
  });

  it('stays beside the one that the member makes instead', async () => {
    await signInAs(sandbox, 'liam');
    // The old wallet keeps the plain names from being empty, so `walletToFill` notes no owner and
    // Liam's key goes under his suffix.
    const own = await createLocalWallet();
    expect([await getCachedWalletAddress(), secretOf(KEY_SERVICE)]).toEqual([own.address, oldKey]);
  });
});

it('ends a deletion that the end of the app cut short, so that nothing is sent to a lost key', async () => {
  await signInAs(sandbox, 'ava');
  const made = await createLocalWallet();
  await sandbox.updateMember('ava', { smartAccountAddress: made.address });
  await noteToUnbind('1', made.address);
  const { key, phrase } = await myWallet();
  // Half a deletion: the key is gone, but the phrase is still there, so settling must leave the
  // address alone.
  await key.remove();
  await settleUnbinding();
  expect(await getCachedWalletAddress()).toBe(made.address);

  await phrase.remove();
  await settleUnbinding();
  expect([await getCachedWalletAddress(), await boundTo('ava')]).toEqual([null, undefined]);
});

it('unbinds a deleted wallet as soon as the server lets it, but never a newer one', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await signInAs(sandbox, 'ava');
  await noteToUnbind('1', address);
  await sandbox.fail(BIND, { status: 400 });
  // The phone drops the address although the server refused, and the note stays, so that the next
  // call can try again.
  await expect(settleUnbinding()).rejects.toThrow();
  expect(getCurrentUser()?.smartAccountAddress).toBeUndefined();
  await settleUnbinding();
  expect(await boundTo('ava')).toBeUndefined();

  await noteToUnbind('1', address);
  // As if another phone had bound a new wallet meanwhile. The note names the old address, so it
  // must not touch this one.
  const newer = `0x${'ab'.repeat(20)}`;
  await sandbox.updateMember('ava', { smartAccountAddress: newer });
  await settleUnbinding();
  expect(await boundTo('ava')).toBe(newer);
});

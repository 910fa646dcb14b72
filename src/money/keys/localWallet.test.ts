/*
 * Exercises creating, loading and erasing the phone's wallet against a simulated device, whose
 * secure store and plain storage can be inspected and made to fail. Most cases break one of the
 * two stores and check that no key is overwritten and that the wallet can still be used or created
 * afterwards. The secure entries are the authority, while flags and the cached address in plain
 * storage may be lost and are rebuilt from them.
 */
import { device } from '@/testing/device';
import { ADDRESS_KEY, KEY_SERVICE, PHRASE_SERVICE, secretOf } from '@/testing/walletFixtures';

import { deriveWallet } from './chain/chainLibrary';
import { eraseWallet } from './eraseWallet';
import { createLocalWallet, hasMnemonicBackup, loadLocalWallet, WALLET_ALREADY_EXISTS } from './localWallet';
import { getCachedWalletAddress, hasEverCreatedWallet, markBackedUp, myWallet } from './record/phoneWallet';

// Fixed phrases with known addresses pin the derivation: a change to it would leave members with a
// phrase that opens a different wallet.
it.each([
  [`${'abandon '.repeat(11)}about`, '0x9858EfFD232B4033E47d90003D41EC34EcaEda94'],
  [
    'legal winner thank year wave sausage worth useful legal winner thank yellow',
    '0x58A57ed9d8d624cBD12e2C467D34787555bB1b25',
  ],
])('derives the published address of "%s"', async (phrase, address) => {
  expect((await deriveWallet(phrase)).address).toBe(address);
});

it('keeps a matching key and phrase behind the prompt, even when two creates race', async () => {
  // Both calls start before either is awaited. They take turns, so the second one finds the key
  // that the first has written and refuses.
  const [first, second] = [createLocalWallet(), createLocalWallet()];
  await expect(second).rejects.toThrow(WALLET_ALREADY_EXISTS);
  const { address, mnemonic } = await first;

  expect(mnemonic.split(' ')).toHaveLength(12);
  expect(await deriveWallet(mnemonic)).toEqual({ address, privateKey: secretOf(KEY_SERVICE) });
  expect(device.secureStore.entries.get(PHRASE_SERVICE)).toEqual({
    username: 'corvanta-eoa-v1',
    password: mnemonic,
    accessControl: expect.any(String),
  });
  expect([await getCachedWalletAddress(), await hasMnemonicBackup()]).toEqual([address, true]);
  // Storing each of the two asked the member, and nothing else did.
  expect(device.secureStore.prompts).toHaveLength(2);
});

it('never replaces a key whose flags were lost, and unlocks it again', async () => {
  const { address } = await createLocalWallet();
  // Drops the flags and the cached address while the key stays in the secure store.
  device.storage.values.clear();

  device.secureStore.cancelNextRead();
  expect(await loadLocalWallet()).toBeNull();
  await expect(createLocalWallet()).rejects.toThrow(WALLET_ALREADY_EXISTS);
  // The refused create has set the flag again, but the address stays unknown, because only reading
  // the key can bring it back.
  expect([await hasEverCreatedWallet(), await getCachedWalletAddress()]).toEqual([true, null]);

  expect(await loadLocalWallet()).toEqual({ address, source: 'loaded' });
  expect(await getCachedWalletAddress()).toBe(address);
});

// The backup mark is set before there is a wallet, so creating one has to reset it. Otherwise the
// member would not be told that the new phrase is still unsaved.
it('lets no earlier backup vouch for a new phrase', async () => {
  await markBackedUp();
  await createLocalWallet();
  expect(await (await myWallet()).readBackedUp()).toBe(false);
});

// The key is written before the phrase, so a failed phrase write has to remove the key again. If
// it stayed, the second create would be refused.
it('can create again after the phrase could not be stored', async () => {
  device.secureStore.failNext('write', PHRASE_SERVICE);
  await expect(createLocalWallet()).rejects.toThrow('E_STORAGE_ACCESS_ERROR');
  await expect(createLocalWallet()).resolves.toMatchObject({ source: 'created' });
});

it('does not report a wallet erased while its phrase stays', async () => {
  await createLocalWallet();
  device.secureStore.failNext('remove', PHRASE_SERVICE);
  await expect(eraseWallet(await myWallet())).rejects.toThrow('E_STORAGE_ACCESS_ERROR');
  expect(await hasEverCreatedWallet()).toBe(true);

  // A second erase has to finish what the first left over, down to the last entry in both stores.
  await eraseWallet(await myWallet());
  expect([device.secureStore.entries.size, device.storage.values.size]).toEqual([0, 0]);
});

it('knows of the phrase without a prompt, also when its flag is lost', async () => {
  await createLocalWallet();
  device.storage.values.clear();
  // Creating the wallet has already prompted, so the log is emptied to count only what the
  // question itself causes.
  device.secureStore.prompts.length = 0;
  expect(await hasMnemonicBackup()).toBe(true);
  expect(device.secureStore.prompts).toEqual([]);
});

// The first sample has the prefix but is 41 characters long instead of 42; the second has the
// right length but no prefix.
it.each([`0x${'a'.repeat(39)}`, 'a'.repeat(42)])('reads the damaged address %s as none', async (damaged) => {
  device.storage.values.set(ADDRESS_KEY, damaged);
  expect(await getCachedWalletAddress()).toBeNull();
});

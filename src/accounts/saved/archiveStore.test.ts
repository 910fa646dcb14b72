/*
 * Tests how the saved accounts survive restarts and a secure store that fails. Each test puts a
 * text into the fake secure store, loads a fresh copy of the module, and compares the ids it loads
 * or writes back.
 */
import { device } from '@/testing/device';

import type { AccountArchive } from './AccountArchive';
import { readSavedAccount } from './SavedAccount';

const SERVICE = 'com.corvanta.app.accounts.v1';

/** A new process on a phone whose secure store holds `password`. */
function start(password: string, { isFirstStart = false } = {}): typeof import('./archiveStore') {
  // Without this marker the module takes the phone for a new installation and deletes the entry.
  if (!isFirstStart) device.storage.values.set('cq.accounts.install.v1', '1');
  device.secureStore.entries.set(SERVICE, { username: 'corvanta-accounts', password });
  // The module keeps the archive in a variable, so only a newly loaded copy reads the store again.
  jest.resetModules();
  return require('./archiveStore');
}

const stored = (userIds: unknown[], fields = {}) =>
  JSON.stringify({ accounts: userIds.map((userId) => ({ userId })), ...fields });
const idsOf = ({ accounts }: AccountArchive) => accounts.map(({ userId }) => userId);
const storedIds = () => idsOf(JSON.parse(device.secureStore.entries.get(SERVICE)?.password ?? stored([])));
const add = (userId: string) => (archive: AccountArchive) => ({
  ...archive,
  accounts: [...archive.accounts, readSavedAccount({ userId })!],
});

test.each([
  [
    'the first five of seven',
    stored(['1', '2', '3', '4', '5', '6', '7'], { activeUserId: '7', v: 2 }),
    ['1', '2', '3', '4', '5'],
  ],
  ['only entries with a text id', stored([undefined, '', 3, '4']), ['4']],
  ['nothing from a text that is not JSON', '{', []],
])('loads %s', async (_name, password, expected) => {
  // In the first case the active '7' falls outside the five kept, hence null, and version 2 is
  // replaced by 1.
  const archive = await start(password).loadArchive();
  expect([archive.v, archive.activeUserId, idsOf(archive)]).toEqual([1, null, expected]);
});

test('the accounts of an earlier installation are deleted unread', async () => {
  expect(idsOf(await start(stored(['1']), { isFirstStart: true }).loadArchive())).toEqual([]);
  expect(device.secureStore.entries.has(SERVICE)).toBe(false);
});

test('nothing is written over an archive that could not be read', async () => {
  const { updateArchive } = start(stored(['1', '2']));
  device.secureStore.failNext('read');

  // The failed read leaves no archive to change, so '3' is dropped; the next call reads again and
  // succeeds.
  await updateArchive(add('3'));
  expect(storedIds()).toEqual(['1', '2']);
  await updateArchive(add('3'));
  expect(storedIds()).toEqual(['1', '2', '3']);
});

test('changes made together are all kept', async () => {
  const { updateArchive } = start(stored(['1']));
  // Both wait for one load. The first change is in memory before its write ends, so the second
  // builds on it.
  await Promise.all([updateArchive(add('2')), updateArchive(add('3'))]);
  expect(storedIds()).toEqual(['1', '2', '3']);
});

test('a change that the phone could not store at once is stored as soon as it can', async () => {
  jest.useFakeTimers();
  const { updateArchive } = start(stored(['1']));
  device.secureStore.failNext('write');
  await updateArchive(add('2'));
  // Memory already holds '2' here; only the stored copy lags behind.
  expect(storedIds()).toEqual(['1']);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(storedIds()).toEqual(['1', '2']);
  jest.useRealTimers();
});

test('accounts whose key did not come along to a new phone are given up', async () => {
  const { updateArchive } = start(stored(['1']));
  device.secureStore.loseKeys();
  // Unlike a failed read, a lost key counts as an empty archive, so '1' is gone and '2' is saved.
  await updateArchive(add('2'));
  expect(storedIds()).toEqual(['2']);
});

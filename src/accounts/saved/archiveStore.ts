import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { storeLater } from '@/core/storage/storeLater';
import { createQueue } from '@/lib/createQueue';
import { parseJson } from '@/lib/read';
import { secureStore } from '@/platform/secureStore';
import { storage } from '@/platform/storage';

import { type AccountArchive, EMPTY_ARCHIVE, normalizeArchive } from './AccountArchive';

const ENTRY = { service: 'com.corvanta.app.accounts.v1', account: 'corvanta-accounts' };
const INSTALL_MARKER_KEY = 'cq.accounts.install.v1';

/** Absent until the secure store has been read. */
let current: AccountArchive | undefined;
let loading: Promise<void> | undefined;
const inTurn = createQueue();

async function write(archive: AccountArchive) {
  const store = () =>
    inTurn(() =>
      archive.accounts.length > 0
        ? secureStore.write(ENTRY, JSON.stringify(archive))
        : secureStore.remove(ENTRY),
    );
  // Otherwise an account would come back with a pair that the server has retired, or after it was signed out.
  if ((await quietly('saving the accounts', store)) === null)
    void storeLater(store, () => current !== archive);
}

async function readStoredArchive(): Promise<AccountArchive | undefined> {
  // The secure store can outlive an uninstall. A marker that cannot be read is no reason to wipe it.
  const marker = await storage.getItem(INSTALL_MARKER_KEY).catch(() => '1');
  if (marker === null) {
    await write(EMPTY_ARCHIVE);
    await quietStorage.setText(INSTALL_MARKER_KEY, '1');
    return EMPTY_ARCHIVE;
  }

  const entry = await secureStore.read(ENTRY);
  if (entry.status === 'found') return normalizeArchive(parseJson(entry.secret));
  return entry.status === 'failed' || entry.status === 'cancelled' ? undefined : EMPTY_ARCHIVE;
}

async function load() {
  const stored = await readStoredArchive();
  current ??= stored;
  loading = undefined;
}

/** While the secure store refuses to be read, this is the empty archive and every call tries again. */
export async function loadArchive(): Promise<AccountArchive> {
  if (!current) await (loading ??= load());
  return current ?? EMPTY_ARCHIVE;
}

export const peekArchive = () => current;

export const peekAccounts = () => current?.accounts ?? [];

export const accountCount = async () => (await loadArchive()).accounts.length;

/** Gives up the accounts of an archive that still cannot be read, so that it can be used again. */
export async function replaceUnreadableArchive() {
  await loadArchive();
  if (!current) await saveArchive(EMPTY_ARCHIVE);
}

/** Replaces the archive, whatever it held. To change it, use `updateArchive`. */
export function saveArchive(archive: AccountArchive): Promise<void> {
  current = normalizeArchive(archive);
  return write(current);
}

/**
 * Applies a change to the latest archive. An archive that could not be read is left alone, because
 * saving over it would lose every account in it.
 */
export async function updateArchive(
  change: (archive: AccountArchive) => AccountArchive,
): Promise<AccountArchive> {
  await loadArchive();
  const changed = current && change(current);
  if (changed && changed !== current) await saveArchive(changed);
  return current ?? EMPTY_ARCHIVE;
}

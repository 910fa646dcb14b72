/*
 * Defines the archive of saved accounts and the pure functions that repair, search and copy it.
 */
import { readList, readRecord } from '@/lib/read';

import { readSavedAccount, type SavedAccount } from './SavedAccount';

export const MAX_ACCOUNTS = 5;

export interface AccountArchive {
  v: 1;
  activeUserId: string | null;
  /** In the order in which they were first saved. */
  accounts: SavedAccount[];
}

export const EMPTY_ARCHIVE: AccountArchive = { v: 1, activeUserId: null, accounts: [] };

export function normalizeArchive(value: unknown): AccountArchive {
  const archive = readRecord(value);
  // The cut comes after unreadable entries are dropped, so they take up none of the five places.
  const accounts = readList(archive.accounts, readSavedAccount).slice(0, MAX_ACCOUNTS);
  // With seven stored accounts and the last one active, the cut removes it and the active id
  // becomes null.
  const active = accounts.find(({ userId }) => userId === archive.activeUserId);
  return { v: 1, activeUserId: active?.userId ?? null, accounts };
}

export function findAccount(archive: AccountArchive, userId: string | null | undefined) {
  return archive.accounts.find((account) => account.userId === userId);
}

export function withAccountChanged(
  archive: AccountArchive,
  userId: string,
  changes: Partial<SavedAccount>,
): AccountArchive {
  // An unknown id still gives a new object, which `updateArchive` takes for a change and saves.
  const accounts = archive.accounts.map((account) =>
    account.userId === userId ? { ...account, ...changes } : account,
  );
  return { ...archive, accounts };
}

/**
 * The active id may now name nobody; `normalizeArchive` clears it on saving.
 */
export function withoutAccount(archive: AccountArchive, userId: string | null): AccountArchive {
  return { ...archive, accounts: archive.accounts.filter((account) => account.userId !== userId) };
}

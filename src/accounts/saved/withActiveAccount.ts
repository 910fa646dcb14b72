import { type AccountArchive, findAccount, MAX_ACCOUNTS } from './AccountArchive';
import { mostRecentFirst, type SavedAccount } from './SavedAccount';

/** A change of the e-mail address alone is not worth a write to the secure store. */
const COMPARED_FIELDS = [
  'token',
  'refreshToken',
  'username',
  'name',
  'avatarUrl',
  'authProvider',
  'appleName',
  'needsReauth',
  'hasUnread',
] as const;

/** Records `entry` as the account in use, in its old place if it had one. At the limit the least recently used one goes. */
export function withActiveAccount(archive: AccountArchive, entry: SavedAccount): AccountArchive {
  const saved = findAccount(archive, entry.userId);
  const isUnchanged = saved && COMPARED_FIELDS.every((field) => saved[field] === entry[field]);
  if (isUnchanged && archive.activeUserId === entry.userId) return archive;

  const mostRecent = [...archive.accounts].sort(mostRecentFirst).slice(0, MAX_ACCOUNTS - 1);
  const accounts = saved
    ? archive.accounts.map((account) => (account === saved ? entry : account))
    : [...archive.accounts.filter((account) => mostRecent.includes(account)), entry];
  return { v: 1, activeUserId: entry.userId, accounts };
}

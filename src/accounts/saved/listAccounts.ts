import { mostRecentFirst, type SavedAccount } from './SavedAccount';
import { syncActiveAccount } from './syncActiveAccount';

export interface AccountRow extends SavedAccount {
  active: boolean;
}

/** The account in use first, then the others, most recently used first. */
export async function listAccounts(): Promise<AccountRow[]> {
  const { accounts, activeUserId } = await syncActiveAccount();
  return accounts
    .map((account) => ({ ...account, active: account.userId === activeUserId }))
    .sort((a, b) => Number(b.active) - Number(a.active) || mostRecentFirst(a, b));
}

import { isAccountSwitching } from '@/core/session/accountEpoch';
import { tokenUserId } from '@/core/session/jwt';
import { getUserToken, peekAuthToken } from '@/core/session/sessionTokens';
import { watchAccount } from '@/lib/accountChange';

import { type AccountArchive, findAccount } from './AccountArchive';
import { forgetAccountUsers, saveAccountUser } from './accountUsers';
import { loadArchive, updateArchive } from './archiveStore';
import { readProviderKeys } from './providerKeys';
import { unregisterFcmFor } from './pushRegistration';
import { readActiveUser } from './readActiveUser';
import { recordFromUser } from './SavedAccount';
import { withActiveAccount } from './withActiveAccount';

let isLeaving = () => false;

/**
 * A session on its way out stays in force during the hand-over, and no sync may save it again meanwhile, not even once
 * it has been renewed.
 */
export function retireSession() {
  isLeaving = watchAccount();
}

/** Records the session in use as the active saved account. */
export async function syncActiveAccount(): Promise<AccountArchive> {
  const before = await loadArchive();
  const [user, tokens, providerKeys] = await Promise.all([
    readActiveUser(),
    getUserToken(),
    readProviderKeys(),
  ]);
  // Halfway through a sign-in the token is already the next member's.
  if (!user || !tokens || (tokenUserId(tokens.token) ?? user.id) !== user.id) return before;

  const after = await updateArchive((archive) => {
    if (isAccountSwitching() || tokens.token !== peekAuthToken() || isLeaving()) return archive;
    const saved = findAccount(archive, user.id);
    const now = Date.now();
    return withActiveAccount(archive, {
      ...(saved ?? { addedAt: now, lastUsedAt: now }),
      ...recordFromUser(user, saved),
      ...providerKeys,
      token: tokens.token,
      refreshToken: tokens.refreshToken ?? saved?.refreshToken ?? null,
      needsReauth: false,
      hasUnread: false,
    });
  });
  if (after === before) return after;

  for (const dropped of before.accounts.filter(({ userId }) => !findAccount(after, userId))) {
    void unregisterFcmFor(dropped.token);
    void forgetAccountUsers([dropped.userId]);
  }
  if (after.activeUserId === user.id) void saveAccountUser(user.id, user);
  return after;
}

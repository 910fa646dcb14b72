import { httpClient } from '@/core/http/httpClient';
import { onAccountClosed } from '@/core/session/accountClosure';
import { isAccountSwitching } from '@/core/session/accountEpoch';
import { setEvictionFallback } from '@/core/session/evict';
import { onSessionTokenChange } from '@/core/session/sessionTokens';
import { updateToken, updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';

import { leaveAddAccountMode } from './addAccountMode';
import { handleActiveAccountEvicted } from './handOver';
import { markNeedsReauth } from './markNeedsReauth';
import { checkDeletion, endDeleted } from './ownDeletion';
import { resetUserData } from './resetUserData';
import { syncActiveAccount } from './syncActiveAccount';

const SYNC_DELAY_MS = 800;

let isInstalled = false;
let syncTimer: ReturnType<typeof setTimeout> | undefined;

function scheduleSync() {
  clearTimeout(syncTimer);
  syncTimer = setTimeout(() => void syncActiveAccount(), SYNC_DELAY_MS);
}

/** From now on the archive follows who is signed in, and a saved account takes over an evicted session. */
export function installAccountWatcher() {
  if (isInstalled) return;
  isInstalled = true;
  setEvictionFallback(async () => (await endDeleted()) || handleActiveAccountEvicted());

  // The others are not: one takes over when its notice is left, or at the next start.
  onAccountClosed((userId) => void markNeedsReauth(userId));

  // A silent refresh renews the pair without touching the store.
  onSessionTokenChange(({ token }) => {
    if (token) scheduleSync();
    // There is no account in use that the member could go back to.
    else leaveAddAccountMode();
  });
  httpClient.interceptors.response.use((answer) => {
    void checkDeletion();
    return answer;
  });

  let seen = store.getState().appReducer;
  store.subscribe(() => {
    const before = seen;
    seen = store.getState().appReducer;
    const { user, userToken } = seen;
    if (!user || isAccountSwitching()) return;

    if (user.id === before.user?.id) {
      if (!userToken || userToken === before.userToken) return;
      // Whoever was adding an account may have signed in to the one in use.
      leaveAddAccountMode();
      scheduleSync();
    } else if (before.user) {
      // One member came straight after another. These dispatches come back here as a plain sign-in.
      resetUserData();
      store.dispatch(updateToken(userToken));
      store.dispatch(updateUser(user));
    } else {
      leaveAddAccountMode();
      scheduleSync();
    }
  });
}

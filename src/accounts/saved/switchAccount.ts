import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import { bumpAccountEpoch, isAccountSwitching, setAccountSwitching } from '@/core/session/accountEpoch';
import { setAuthToken } from '@/core/session/authToken';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { setUser } from '@/core/storage/storedUser';
import { updateToken, updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';
import { toast } from '@/ui/toast';

import { findAccount, withAccountChanged } from './AccountArchive';
import { closeAccountSwitcher, setSwitchingTo } from './accountUi';
import { getAccountUser, saveAccountUser } from './accountUsers';
import { acctText } from './acctText';
import { leaveAddAccountMode } from './addAccountMode';
import { loadArchive, peekArchive, updateArchive } from './archiveStore';
import { deletionStrings } from './deletionStrings';
import { markNeedsReauth } from './markNeedsReauth';
import { applyProviderKeys } from './providerKeys';
import { registerFcmForActive } from './pushRegistration';
import { resetUserData } from './resetUserData';
import { recordFromUser, type SavedAccount, userFromRecord, wasDeleted } from './SavedAccount';
import { startAddAccount } from './startAddAccount';
import { syncActiveAccount } from './syncActiveAccount';
import { type VerifiedSession, verifyAccount } from './verifyAccount';

/** The overlay stays while the new account's screens mount. */
const OVERLAY_MS = 700;

interface SwitchOptions {
  /** For a hand-over, when the session in use is over and must not be saved again. */
  skipSync?: boolean;
  /** Replaces the standard notice. */
  message?: string;
  after?: () => void;
}

/** While the flag is up the HTTP client sends nothing and 401s are ignored. */
async function replaceSession(target: SavedAccount, session: VerifiedSession) {
  setAccountSwitching(true);
  try {
    bumpAccountEpoch();
    SocketUtil.disconnect();
    const user = session.user ?? (await getAccountUser(target.userId)) ?? userFromRecord(target);
    await setAuthToken(session.token, session.refreshToken);
    await setUser(user);
    await applyProviderKeys(target);
    resetUserData();
    store.dispatch(updateToken(session.token));
    store.dispatch(updateUser(user));
  } finally {
    setAccountSwitching(false);
  }
}

async function recordSwitch(target: SavedAccount, { token, refreshToken, user }: VerifiedSession) {
  await updateArchive((archive) =>
    withAccountChanged({ ...archive, activeUserId: target.userId }, target.userId, {
      ...(user && recordFromUser(user, target)),
      token,
      refreshToken,
      needsReauth: false,
      hasUnread: false,
      lastUsedAt: Date.now(),
    }),
  );
  if (user) void saveAccountUser(target.userId, user);
}

/** Answers whether the account is in use at the end. A refused switch leaves the session as it was. */
export async function switchAccount(
  userId: Id,
  { skipSync, message, after }: SwitchOptions = {},
): Promise<boolean> {
  if (isAccountSwitching()) return false;
  const archive = await (skipSync ? loadArchive() : syncActiveAccount());
  const target = findAccount(archive, String(userId));
  if (!target) return false;

  closeAccountSwitcher();
  if (!skipSync) {
    if (archive.activeUserId === target.userId) {
      after?.();
      return true;
    }
    if (!(await mayLeaveAccount())) return false;
  }

  setSwitchingTo(target.username || target.name);
  const session = await verifyAccount(target);
  // Another switch got ahead during the verification, and the overlay is now its own.
  if (isAccountSwitching()) return false;

  if (!session.ok) {
    setSwitchingTo(null);
    await markNeedsReauth(target.userId);
    const isDead = session.reason === 'reauth';
    if (isDead && wasDeleted(target)) {
      toast.show(getPack(deletionStrings).accountDeleted);
      return false;
    }
    toast.show(acctText(isDead ? 'acctExpired' : 'acctUnavailable', { u: target.username }), toast.LONG);
    if (isDead && !skipSync)
      await startAddAccount({ email: target.email, reauthUserId: target.userId, hasAsked: true });
    return false;
  }

  // A PIN recovery, or its removal, took the account's session away while that was being checked.
  const latest = peekArchive();
  const latestToken = latest && findAccount(latest, target.userId)?.token;
  if (!latestToken || ![target.token, session.token].includes(latestToken)) {
    setSwitchingTo(null);
    toast.show(acctText('acctUnavailable', { u: target.username }), toast.LONG);
    return false;
  }

  try {
    await replaceSession(target, session);
    await recordSwitch(target, session);
    void SocketUtil.connect(session.token);
    // A push or a refused session may have led here from the sign-in screen.
    leaveAddAccountMode();
    await enterAppOrLock();
    return true;
  } finally {
    void registerFcmForActive();
    setTimeout(() => {
      setSwitchingTo(null);
      toast.show(message || acctText('acctSwitched', { u: target.username }), toast.LONG);
      after?.();
    }, OVERLAY_MS);
  }
}

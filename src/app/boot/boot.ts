import { passLock, showLock } from '@/accounts/lock/enterAppOrLock';
import { peekArchive } from '@/accounts/saved/archiveStore';
import { finishHandOver } from '@/accounts/saved/handOver';
import { readOwnSession } from '@/accounts/saved/readOwnSession';
import { isReady, type SavedAccount } from '@/accounts/saved/SavedAccount';
import { runTasks } from '@/app/startUp/runTasks';
import { track } from '@/config/analytics/track';
import { isOfflineWalletEnabled } from '@/config/buildSwitches';
import { configureHttpClient } from '@/core/http/configureHttpClient';
import { setAuthToken } from '@/core/session/authToken';
import { endSession } from '@/core/session/endSession';
import { evict } from '@/core/session/evict';
import { isSessionUnreadable, onSessionTokenChange, peekAuthToken } from '@/core/session/sessionTokens';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { removeAppLock } from '@/core/storage/appLock';
import { constants } from '@/core/storage/constants';
import { getIsTutorialDisabled } from '@/core/storage/preferences';
import { quietly } from '@/core/storage/quietStorage';
import { getUserAtStart } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { updateToken, updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import type { User } from '@/core/user/User';
import { watchAccount } from '@/lib/accountChange';
import { resumeLiveLocation } from '@/maps/liveLocation/liveSharing';
import { tryClaimOnboardingAirdrop } from '@/money/keys/onboardingAirdrop';
import { getCachedWalletAddress, hasEverCreatedWallet } from '@/money/keys/record/phoneWallet';
import { resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { whenDrawn } from '@/platform/appState';
import { splash } from '@/platform/splash';
import { storage } from '@/platform/storage';

import { hasBooted, whenBooted } from './bootState';

/** Restores the stored session and chooses the first screen, which takes the place of the logo. */
export async function boot() {
  try {
    await quietly('running the sign-out migration', signOutOnce);
    configureHttpClient();
    const user = await getUserAtStart();
    if (user) {
      await welcomeBack(user);
    } else if (!(await quietly('handing over to a saved account', finishHandOver))) {
      await quietly('finishing a sign-out', finishSignOut);
      track('INITIAL_PAGE_NAVIGATE_TO_AUTH_FLOW');
      resetRoot(screens.auth);
    }
  } finally {
    splash.hide();
    hasBooted.set(true);
  }
}

/** The server no longer accepts the sessions of versions that lack this marker. */
async function signOutOnce() {
  if (await storage.getItem(constants.b200ReauthMigrationDone)) return;
  await setAuthToken(null);
  if (getCurrentUser()) await endSession('migration');
  await storage.setItem(constants.b200ReauthMigrationDone, '1');
}

/** What is left of a sign-out cut short would bring the member back, and ask whoever comes next for their PIN. */
async function finishSignOut() {
  // A record that only could not be read is still there.
  const leaving = getCurrentUser();
  if (!leaving || (await storage.getItem(constants.userInfo)) !== null) return;
  // Whoever was refused is still saved, and comes back to their lock. It also guards the sessions of the others.
  const needsLock = (account: SavedAccount) => account.userId === leaving.id || isReady(account);
  if (peekArchive()?.accounts.some(needsLock) === false) await removeAppLock();
  await endSession('start');
}

function restoreWhenReadable() {
  const stop = onSessionTokenChange(({ token }) => {
    stop();
    const user = getCurrentUser();
    if (token && user) runTasks(() => restoreSession(user));
  });
}

/** The app was closed while another account took over from the member, whose session had been refused. */
async function finishEviction() {
  await whenBooted();
  await evict('stale_session');
}

async function restoreSession({ id }: User) {
  const session = await readOwnSession(id);
  if (!session) {
    if (isSessionUnreadable()) restoreWhenReadable();
    else if (peekAuthToken()) await finishEviction();
    return;
  }

  await setAuthToken(session.token, session.refreshToken);
  store.dispatch(updateToken(session.token));
  const isSameMember = watchAccount();
  runTasks(
    () => SocketUtil.connect(session.token),
    () => whenDrawn().then(() => (isSameMember() ? resumeLiveLocation() : undefined)),
  );
}

async function welcomeBack(user: User) {
  runTasks(() => restoreSession(user));
  store.dispatch(updateUser(user));

  const cachedAddress = await quietly('getting the wallet address', getCachedWalletAddress);
  const everCreated = Boolean(await quietly('getting the wallet marker', hasEverCreatedWallet));
  const hasLocalWallet = Boolean(cachedAddress) || everCreated;
  const hasServerBind = Boolean(user.smartAccountAddress);

  const needsWallet = !hasLocalWallet && !hasServerBind && !isOfflineWalletEnabled();
  const hasSeenTutorial = (await getIsTutorialDisabled()) === 'disabled';
  const hasPassed = await passLock();
  // The onboarding shows a recovery phrase and leads into the app, so it never comes before the lock.
  if (needsWallet && hasPassed) {
    track('INITIAL_PAGE_NAVIGATE_TO_WALLET_ONBOARDING');
    resetRoot(screens.walletOnboardingWelcome);
    return;
  }

  track('INITIAL_PAGE_NAVIGATE_TO_SECURITY_FLOW', {
    hasLocalWallet,
    hasServerBind,
    cachedAddr: cachedAddress ? 'present' : 'missing',
    everCreated,
  });
  if (hasPassed) {
    track('INITIAL_PAGE_SKIP_SECURITY_FLOW_NO_LOCK');
    resetRoot(hasSeenTutorial ? screens.app : screens.Tutorial);
  } else {
    showLock();
  }

  const address = user.smartAccountAddress ?? cachedAddress;
  if (address) runTasks(() => tryClaimOnboardingAirdrop(address, user.emailVerifiedAt));
}

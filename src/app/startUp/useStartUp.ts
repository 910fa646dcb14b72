/*
 * Starts the one-off work of a cold start and keeps the app's watchers running while it is
 * mounted. Loading the module already opens a span that measures the cold boot, and one of the
 * tasks closes it. The hook starts the tasks in list order without awaiting them, then the
 * watchers, and stops the watchers on unmount.
 */
import { useEffect } from 'react';

import { setSignupWipe } from '@/accounts/session/signupAction';
import { watchAttribution, watchIncomingLinks } from '@/app/links/linkSources';
import { watchChatBlocks } from '@/chat/documents/watchChatBlocks';
import { startAdAttribution } from '@/config/ads/adConsent';
import { startAnalytics } from '@/config/analytics/startAnalytics';
import { loadAppConfig } from '@/config/loadAppConfig';
import { captureInstallReferrerOnce } from '@/core/referral/pendingRefCode';
import { env } from '@/env';
import { watchBlockedCamera } from '@/media/camera/watchBlockedCamera';
import { setUpWalletLink, WALLET_LINK_CHAINS, walletLinkConfig } from '@/money/keys/link/walletLink';
import { wipeWalletSetup } from '@/money/keys/wipeWalletSetup';
import { restoreChosenService } from '@/navigation/chosenService';
import { dropOpenAlert } from '@/platform/alert';
import { whenDrawn } from '@/platform/appState';
import { crashReporter } from '@/platform/crashReporter';
import { dropOldFiles } from '@/platform/dropOldFiles';
import { permissions } from '@/platform/permissions';
import { limitVideoCache } from '@/platform/video/limitVideoCache';
import { recordAppOpen, watchDailyStreak } from '@/rewards/streak/dailyStreak';
import { watchStoredPreviews } from '@/social/post/links/storedPreviews';

import { checkForOtaUpdate } from './checkForOtaUpdate';
import { endLostPick } from './endLostPick';
import { purgeImageCacheOnce } from './purgeImageCacheOnce';
import { runTasks } from './runTasks';
import { watchBlockedMembers } from './watchBlockedMembers';
import { watchDeletedPosts } from './watchDeletedPosts';
import { watchLongAbsence } from './watchLongAbsence';

/**
 * The span lasts as long as its promise, whose `resolve` is handed out through this variable. It
 * is undefined until the span's callback has run, hence the `?.` in the task.
 */
let endColdBootSpan: (() => void) | undefined;
void crashReporter.span(
  { name: 'app.cold_boot', op: 'boot' },
  () => new Promise<void>((end) => (endColdBootSpan = end)),
);

/** Run once at every cold start, signed in or not. */
const TASKS = [
  () => setSignupWipe(wipeWalletSetup),
  startAnalytics,
  startAdAttribution,
  () =>
    setUpWalletLink({
      projectId: env.walletConnectProjectId,
      config: walletLinkConfig,
      defaultChain: WALLET_LINK_CHAINS[0],
    }),
  () => endColdBootSpan?.(),
  checkForOtaUpdate,
  () => whenDrawn().then(recordAppOpen),
  loadAppConfig,
  // Known before the marketplace opens, so that the shop does not load behind a service.
  restoreChosenService,
  () => permissions.request('notifications'),
  purgeImageCacheOnce,
  limitVideoCache,
  dropOldFiles,
  captureInstallReferrerOnce,
];

/** Kept for as long as the app is mounted. Each returns the function that stops it. */
const WATCHERS = [
  watchDailyStreak,
  watchDeletedPosts,
  watchBlockedMembers,
  watchChatBlocks,
  watchStoredPreviews,
  watchLongAbsence,
  watchBlockedCamera,
  endLostPick,
  watchAttribution,
  watchIncomingLinks,
  () => dropOpenAlert,
];

export function useStartUp() {
  useEffect(() => {
    // Only the synchronous part of each task is sure to be done before the watchers start. The
    // empty dependency list means once per mount, so new screens in the same process run it all
    // again.
    runTasks(...TASKS);
    // Each entry must return a function, or the cleanup would throw. That is why `endLostPick`
    // returns `noop`, and why `dropOpenAlert` is wrapped: it does nothing at the start and runs on
    // unmount.
    const stops = WATCHERS.map((watch) => watch());
    return () => stops.forEach((stop) => stop());
  }, []);
}

// Runs once per process, also when a background push starts it with no screen.
// Nothing that is loaded from here may read the palette: the theme has not booted yet.
import './devHooks';
import './installRandomSource';
import 'react-native-gesture-handler';
import '@/platform/scrollByMouse';
import '@/platform/steadyFocus';
import '@/platform/strayClicks';
import '@/platform/intlPolyfills';
import { keepRenewedTokens } from '@/accounts/saved/keepRenewedTokens';
import { followAiVideoPushes } from '@/ai/video/aiVideoMe';
import { handleCallNotificationEvent, ringForPush } from '@/calls/notifications/callNotifications';
import { forgetFoldersWithAccount } from '@/chat/inbox/folders/storedFolders';
import { forgetRoomCache } from '@/chat/room/history/roomCache';
import { initBetaWatermark } from '@/config/betaWatermark';
import { wipePapers } from '@/core/media/paperFiles';
import { emitMissedPush } from '@/core/push/foregroundPushes';
import { setTokenKeeper } from '@/core/session/renewTokens';
import { onAccountChange } from '@/lib/accountChange';
import { defineLiveReports, handleLiveNotificationEvent } from '@/maps/liveLocation/liveService';
import { followSessionLive } from '@/maps/liveLocation/liveSharing';
import { relockSavedTracks } from '@/media/music/savedTracks';
import { forgetAirdropClaim } from '@/money/keys/onboardingAirdrop';
import { wipeDecryptedCache } from '@/news/groups/store/groupFiles';
import { crashReporter } from '@/platform/crashReporter';
import { googleSignIn } from '@/platform/googleSignIn';
import { localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';
import { splash } from '@/platform/splash';
import { forgetExploreInTime } from '@/social/discover/explore/forgetExploreInTime';

// The imports above have all run by now, in their written order, so the random source was
// installed before the later modules loaded.
splash.keep();
crashReporter.start();
void initBetaWatermark();
googleSignIn.configure();
setTokenKeeper(keepRenewedTokens);
forgetFoldersWithAccount();
forgetExploreInTime();
followAiVideoPushes();
// The functions that would stop these listeners are not kept, because the listeners last as long
// as the process.
onAccountChange(forgetRoomCache);
onAccountChange(forgetAirdropClaim);
onAccountChange(() => void relockSavedTracks());
onAccountChange(() => void wipeDecryptedCache());
// The listener above acts only when the account changes. This call also clears what an earlier
// process left behind.
void wipeDecryptedCache();
void wipePapers();
followSessionLive();
defineLiveReports();
push.setBackgroundHandler((message) => {
  // The data is passed on first, without waiting. The handler's result is that of ringing, so
  // whoever runs the handler can wait for the ring.
  emitMissedPush(message.data);
  return ringForPush(message);
});
localNotifications.setBackgroundHandler(async (event) => {
  // One handler serves two kinds of event. Calls are tried first, and a truthy answer means the
  // event was theirs; otherwise the live location gets it. Both are awaited, so the handler does
  // not settle while work is still going on.
  if (!(await handleCallNotificationEvent(event))) await handleLiveNotificationEvent(event);
});

import { useEffect } from 'react';

import { handleAppStateChange } from '@/accounts/presence/chatPresence';
import { registerFcmForActive } from '@/accounts/saved/pushRegistration';
import { runTasks } from '@/app/startUp/runTasks';
import { endSharesWithBlocked } from '@/app/startUp/watchBlockedMembers';
import { useCallManager } from '@/calls/useCallManager';
import { resumeChatPushes } from '@/chat/documents/chatPushes';
import { useOutbox } from '@/chat/room/queue/useOutbox';
import { ONLINE_PING, SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { store } from '@/core/store/store';
import { getUnseenCountChat } from '@/core/store/unseenChat';
import { tickMinuteClock } from '@/lib/minuteClock';
import { useInterval } from '@/lib/useInterval';
import { useOnReturn } from '@/lib/useOnReturn';
import { resumeWishes } from '@/market/catalogue/toggleWishlist';
import { useWalletOnboardingGate } from '@/money/keys/onboarding/useWalletOnboardingGate';
import { refreshRegion, restoreRegion } from '@/money/region/refreshRegion';
import { useAppState, whenDrawn } from '@/platform/appState';
import { resumeCommentLikes } from '@/social/comments/commentsApi';
import { settlePosts } from '@/social/compose/composer/settlePosts';
import { resumeSaving } from '@/social/post/actions/switchPost';
import { resumeReactions } from '@/social/post/reactions/setReaction';

const UNSEEN_REFRESH_MS = 5 * 60 * 1000;
const ONLINE_PING_MS = 60 * 1000;
const SETTLE_POSTS_MS = 60 * 1000;

/** Run each time a member enters the app: at start, after a sign-in and after a switch. They wait for the first screen. */
const TASKS = [
  refreshRegion,
  registerFcmForActive,
  () => handleAppStateChange(getCurrentUser()?.id),
  // The app may have ended before they did.
  endSharesWithBlocked,
  resumeChatPushes,
  resumeReactions,
  resumeCommentLikes,
  resumeSaving,
  resumeWishes,
];

export function useSignedInDuties() {
  useEffect(() => {
    let isHere = true;
    // What opens meanwhile already loads for the member's country.
    runTasks(settlePosts, restoreRegion);
    void whenDrawn().then(() => isHere && runTasks(...TASKS));
    return () => void (isHere = false);
  }, []);
  useCallManager();
  useOutbox();
  useWalletOnboardingGate();
  useInterval(() => store.dispatch(getUnseenCountChat()), UNSEEN_REFRESH_MS);
  useInterval(() => SocketUtil.emit(ONLINE_PING), ONLINE_PING_MS);
  // While the phone slept, the timers slept too: of the ages on screen, and that which finds a dead connection.
  // Sending looks at the clock.
  useOnReturn(useAppState() === 'active', () => {
    tickMinuteClock();
    SocketUtil.emit(ONLINE_PING);
  });
  // What could not be read at the start can be by now.
  useSocketEvent(SOCKET_CONNECT, () => void settlePosts());
  // A slow server makes a paid post after its answer was given up, and until it is locked everybody sees it.
  useInterval(() => void settlePosts(), SETTLE_POSTS_MS);
  // Only a request renews an expired token, and the socket stays down until one does.
  useSocketEvent('connect_error', () => {
    if (SocketUtil.isRefused()) void store.dispatch(getUnseenCountChat());
  });
}

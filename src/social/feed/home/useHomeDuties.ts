/*
 * Does a screen's side work. On mount it registers the push token, brings the claim topic in line
 * with the build switch, clears the composer and starts listening for messages, which ends on
 * unmount. Gaining focus refreshes the unseen notifications.
 */
import { useEffect } from 'react';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { Fennik } from '@/core/api/Fennik';
import { Notification } from '@/core/api/Notification';
import { clearState } from '@/core/store/slices/composerSlice';
import { store } from '@/core/store/store';
import { refreshUnseenNotifications } from '@/core/store/unseenNotifications';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { push, type PushMessage } from '@/platform/push';
import { rewardStrings } from '@/rewards/rewardStrings';
import { toast } from '@/ui/toast';

const CLAIM_READY = 'claim_ready';

async function registerPushToken() {
  const token = await push.getToken();
  // One token goes to both endpoints at once. If either call rejects, the whole function does, and
  // the allSettled in the mount effect absorbs it.
  await Promise.all([
    Notification.setFcmToken({ devicetoken: token }),
    Fennik.addFcmToken({ fcmToken: token }),
  ]);
}

const syncClaimTopic = () =>
  isCryptoRewardsEnabled() ? push.subscribeToTopic(CLAIM_READY) : push.unsubscribeFromTopic(CLAIM_READY);

/**
 * The switch is read again for each message, so one that still arrives on the topic shows nothing
 * while rewards are off.
 */
function announceClaim({ data: { type, amount } }: PushMessage) {
  if (type !== CLAIM_READY || !isCryptoRewardsEnabled()) return;
  const strings = getPack(rewardStrings);
  toast.show(amount ? fill(strings.claimReadyAmount, { amount }) : strings.claimReady, toast.LONG);
}

/** The home screen's background jobs. The feed works without any of them, so their failures are silent. */
export function useHomeDuties(isFocused: boolean) {
  useEffect(() => {
    void Promise.allSettled([registerPushToken(), syncClaimTopic()]);
    // A post that is on its way keeps its preview and its progress card.
    if (!store.getState().fennikReducer.isLoading) store.dispatch(clearState());
    return push.onMessage(announceClaim);
  }, []);

  useEffect(() => {
    if (isFocused) void Promise.allSettled([refreshUnseenNotifications()]);
  }, [isFocused]);
}

import { pushIsForOtherAccount, switchForPush } from '@/accounts/saved/accountPush';
import { getFeature } from '@/config/appConfigStore';
import { openWebUrl } from '@/core/openWebUrl';
import type { PushPayload } from '@/core/push/PushPayload';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import { navigateByName } from '@/navigation/navigate';
import { setPendingLink } from '@/navigation/pendingLinks';

import { createRepeatGuard } from './createRepeatGuard';
import { trackStorePromoOpen } from './openReports';
import { pushTargetOf } from './pushTargetOf';
import { liveLink } from './targetByType';

const isRepeat = createRepeatGuard();

export async function openFromPushPayload(push: PushPayload) {
  if (pushIsForOtherAccount(push) && !(await switchForPush(push)))
    return setPendingLink({ type: 'push', push });
  if (isRepeat(push)) return;

  const { url, link, sellerMode, campaignId } = pushTargetOf(push, {
    isAdmin: isCorvantaAdmin(getCurrentUser()),
    hasMarketTab: getFeature('zibboTab'),
  });

  void trackStorePromoOpen(campaignId);
  if (sellerMode) store.dispatch(switchMode(SELLER_MODE));
  if (url && (await openWebUrl(url))) return;
  if (link) setPendingLink(link);
}

/** A stream is happening now, so it opens without the wait of a pending link. */
export async function openLiveFromPush(push: PushPayload) {
  if (pushIsForOtherAccount(push) && !(await switchForPush(push)))
    return setPendingLink({ type: 'push', push });

  const link = liveLink(push);
  if (!navigateByName(link.screen, link.params)) setPendingLink(link);
}

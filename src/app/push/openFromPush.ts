import { otherAccountOf, pushIsForOtherAccount, switchForPush } from '@/accounts/saved/accountPush';
import { returnFromAdding } from '@/accounts/saved/startAddAccount';
import { getFeature } from '@/config/appConfigStore';
import { openWebUrl } from '@/core/openWebUrl';
import type { PushPayload } from '@/core/push/PushPayload';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import { createQueue } from '@/lib/createQueue';
import { arrive } from '@/navigation/clearTheWay';
import { leaveAll } from '@/navigation/inUse';
import { type ScreenLink, setPendingLink } from '@/navigation/pendingLinks';
import { hasEnteredApp } from '@/navigation/resets';

import { createRepeatGuard } from './createRepeatGuard';
import { trackStorePromoOpen } from './openReports';
import { pushTargetOf } from './pushTargetOf';
import { liveLink } from './targetByType';

const isRepeat = createRepeatGuard();
const inTurn = createQueue();

let newest: PushPayload | undefined;

/** A slow switch may put another account in use before the push has its turn, so it says whose it is. */
function take(push: PushPayload): PushPayload {
  returnFromAdding();
  newest = { ...push, forUserId: push.forUserId ?? getCurrentUser()?.id };
  return newest;
}

/** Puts the push's account in use. False when the push has to wait for that, or cannot open at all. */
async function isAccountReady(push: PushPayload): Promise<boolean> {
  if (!pushIsForOtherAccount(push)) return true;
  // Of several taps, the last says where the member wants to be.
  if (push !== newest) return false;
  if (!(await switchForPush(push))) {
    setPendingLink({ type: 'push', push });
    return false;
  }
  // The account is on this phone, but the member stayed, or it has to sign in first.
  return !(await otherAccountOf(push));
}

/** A stream is happening now, and a switch has just waited for the app: neither needs the wait of a pending link. */
function openAtOnce(link: ScreenLink) {
  if (hasEnteredApp()) arrive(link.screen, link.params);
  else setPendingLink(link);
}

/** One after the other, so that each finds its own account in use. */
export const routePush = (push: PushPayload) =>
  inTurn(async () => {
    const needsSwitch = pushIsForOtherAccount(push);
    if (!(await isAccountReady(push))) return;

    const { url, link, sellerMode, campaignId } = pushTargetOf(push, {
      isAdmin: isCorvantaAdmin(getCurrentUser()),
      hasMarketTab: getFeature('zibboTab'),
    });

    void trackStorePromoOpen(campaignId);
    if (sellerMode) {
      if (!(await leaveAll())) return;
      store.dispatch(switchMode(SELLER_MODE));
    }
    if (url && (await openWebUrl(url))) return;
    if (!link) return;
    if (needsSwitch) openAtOnce(link);
    else setPendingLink({ ...link, push });
  });

export async function openFromPushPayload(push: PushPayload) {
  if (!isRepeat(push)) await routePush(take(push));
}

export async function openLiveFromPush(push: PushPayload) {
  const taken = take(push);
  await inTurn(async () => {
    if (await isAccountReady(taken)) openAtOnce(liveLink(taken));
  });
}

/*
 * Turns a push into the target to open. The rules are asked in the order of their list, and the
 * first link ends the search. A push that no rule claims goes to targetByType, which always
 * answers, at worst with the inbox. Nothing is opened here, so the result depends only on the
 * push, the context and the build switch.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import type { PushPayload } from '@/core/push/PushPayload';
import { corvEatPushKind, corvXPushKind } from '@/core/push/servicePushKinds';
import { type ScreenLink, screenLink, storyLink } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';

import type { PushContext, PushTarget } from './PushTarget';
import { targetByType } from './targetByType';

/**
 * False hands the push to the next rule, so a rule that lacks a needed id can step aside instead
 * of opening an empty screen.
 */
type Rule = (push: PushPayload) => ScreenLink | false;

const STORY_TYPES = ['STORY_LIKE', 'STORY_COMMENT', 'STORY_TAG'];

/**
 * The code is put in capitals: 'ab12cd' opens the meeting AB12CD.
 */
const meetingInvite: Rule = ({ kind, meetingCode }) =>
  kind === 'MEETING_INVITE' &&
  !!meetingCode &&
  screenLink(screens.meeting, { code: meetingCode.toUpperCase() });

const announcement: Rule = ({ notifyType, announcementId }) =>
  notifyType === 'NEW_ANNOUNCEMENT' &&
  screenLink(screens.notificationScreens, announcementId ? { openAnnouncementId: announcementId } : {});

const marketPromotion: Rule = ({ notifyType, type, screen, day }) => {
  // Either field may name the promotion. Only the seller's Black Friday screen is taken over from
  // the push; any other screen leads to the market's home, with the day if there is one.
  if (notifyType !== 'ZIBBO_PROMO' && type !== 'ZIBBO_PROMO') return false;
  return screen === screens.blackFridaySeller
    ? screenLink(screens.blackFridaySeller, {})
    : screenLink(screens.zibbo, { screen: screens.zibboHome, params: day ? { day } : {} });
};

const ride: Rule = (push) => {
  const kind = corvXPushKind(push);
  // An offer goes to the driver's home, and whatever is no ride push at all ends as false.
  if (kind !== 'rideUpdate') return kind === 'rideOffer' && screenLink(screens.driverHome);
  // An empty rideId gives way to id. With neither, the list of rides opens instead of a single
  // one.
  const id = push.rideId || push.id;
  return id ? screenLink(screens.corvXRide, { id }) : screenLink(screens.corvXRides);
};

const food: Rule = (push) => {
  const kind = corvEatPushKind(push);
  if (kind !== 'orderUpdate') return kind === 'driverOffer' && screenLink(screens.driverHome);
  const id = push.foodOrderId || push.orderId;
  return id ? screenLink(screens.corvEatOrder, { id }) : screenLink(screens.corvEatOrders);
};

const relationRequest: Rule = ({ kind }) =>
  kind === 'relation_request' && screenLink(screens.relationRequests);

const relationAccepted: Rule = ({ kind, userId = '' }) =>
  kind === 'relation_accepted' && screenLink(screens.profileHubView, { userId });

const proof: Rule = ({ kind }) => kind === 'corvin_proof' && screenLink(screens.corvinProfile, {});

const story: Rule = ({ notifyType = '', storyId, fromUserId = '' }) =>
  STORY_TYPES.includes(notifyType) && !!storyId && storyLink(fromUserId, storyId);

/**
 * While the switch is off the push goes on to targetByType, which has no case for claim_ready and
 * falls back to its url or the inbox.
 */
const claimReady: Rule = ({ type }) =>
  type === 'claim_ready' && isCryptoRewardsEnabled() && screenLink(screens.onboardingLadder);

/** The first that matches wins, and all of them come before the push's `type`. */
const RULES = [
  meetingInvite,
  announcement,
  marketPromotion,
  ride,
  food,
  relationRequest,
  relationAccepted,
  proof,
  story,
  claimReady,
];

export function pushTargetOf(push: PushPayload, context: PushContext): PushTarget {
  for (const rule of RULES) {
    const link = rule(push);
    if (link) return { link };
  }
  return targetByType(push, context);
}

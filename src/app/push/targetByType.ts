/*
 * Chooses the target by the push's type once no earlier rule has claimed it. Types that need more
 * than a link, such as a campaign, the seller mode or the context, have their own functions; the
 * others go through linkByType. Ids arrive as text and are checked before use, and wherever one is
 * missing or unreadable a list or the inbox opens instead.
 */
import type { PushPayload } from '@/core/push/PushPayload';
import { readNumber } from '@/lib/read';
import { extraScreens } from '@/navigation/extraScreens';
import { type ScreenLink, screenLink } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import { marketOrderTarget, saleLink } from '@/notifications/routing/marketOrderTarget';

import type { PushContext, PushTarget } from './PushTarget';

const COMMENT_TYPES = ['POST_COMMENT', 'COMMENT_REPLY', 'COMMENT_MENTION', 'COMMENT_LIKE', 'COMMENT_TAG'];
const INBOX = screenLink(screens.notificationScreens);

export function targetByType(push: PushPayload, context: PushContext): PushTarget {
  switch (push.type) {
    case '3':
    case '4':
      return orderTarget(push);
    case 'ZIBBO':
      return marketTarget(push, context);
    case 'store_promo':
      return storePromotionTarget(push);
    default: {
      const link = linkByType(push);
      if (link) return { link };
      // The inbox goes along with the address, because routePush opens the link when the address
      // could not be opened.
      return /^https?:\/\//i.test(push.url ?? '') ? { url: push.url, link: INBOX } : { link: INBOX };
    }
  }
}

function linkByType(push: PushPayload): ScreenLink | undefined {
  const { postId, jobId, fromUserId } = push;

  switch (push.type) {
    case 'FANS':
      return screenLink(screens.corvantaFans, {});
    case 'REPORT_OUTCOME':
      return postId ? screenLink(screens.PostDetail, { postId }) : INBOX;
    case 'AI_VIDEO':
    case 'AI_VIDEO_READY':
    case 'AI_VIDEO_FAILED':
      return jobId ? screenLink(extraScreens.aiVideoResult, { jobId }) : screenLink(extraScreens.aiVideoList);
    case 'LIVE':
      return liveLink(push);
    case '1':
      return postLink(push);
    case '2':
      return fromUserId ? screenLink(screens.profileHubView, { userId: fromUserId }) : INBOX;
    case 'FOLLOW_REQUEST':
      return screenLink(screens.followRequests);
    case '5':
      return screenLink(screens.reviews);
    case '6':
    case '7':
      return screenLink(screens.myOrder);
    case '8':
      // Without a usable link this type ends at the inbox, while 'chat' below can still find its
      // room by conversationId or roomId.
      return roomOfLink(push) ?? INBOX;
    case 'chat':
      return roomOfLink(push) ?? roomOfConversation(push);
    case '9':
      return screenLink(screens.notificationScreens, { tabIndex: 3 });
    case 'store_new_product':
    case 'store_product_updated':
      // These two types carry the product's id in orderId: '55' opens product 55.
      return productLink(push.orderId);
    default:
      return undefined;
  }
}

export function liveLink(push: PushPayload): ScreenLink {
  // The viewer takes a number: '8' becomes 8, while 'abc' or zero leads to the inbox.
  const liveId = readNumber(push.liveId);
  return liveId ? screenLink(screens.liveViewer, { liveId, hostName: push.hostName ?? '' }) : INBOX;
}

function postLink({ postId, notifyType = '', commentId, replyToCommentId }: PushPayload) {
  if (!postId) return INBOX;
  return screenLink(screens.PostDetail, {
    postId,
    openComments: COMMENT_TYPES.includes(notifyType),
    commentId,
    replyToCommentId,
  });
}

function roomLink(idRoom: string, isDirect: boolean) {
  return isDirect
    ? screenLink(screens.chatMessages, { idRoom })
    : screenLink(screens.GroupChatMessage, { idRoom });
}

/**
 * The '/chat' check must come before the split, which would otherwise read 'chat' as the id of a
 * group room.
 */
function roomOfLink({ link = '' }: PushPayload) {
  // A direct conversation of the marketplace, which has no room that a push could name.
  if (link === '/chat') return screenLink(screens.chatScreen, { page: 'zibbo', isDirect: true });
  // 'single/17' opens the direct room 17, and any other kind, as in 'group/17', a group room. A
  // bare 'single' has no id and gives undefined, so the caller chooses the fallback.
  const [kind, idRoom] = link.split('/');
  return idRoom ? roomLink(idRoom, kind === 'single') : undefined;
}

function roomOfConversation({ conversationId, roomId, isGroup }: PushPayload) {
  const idRoom = conversationId ?? roomId;
  // The flag is a text, so it is compared with 'false'. A push without it counts as a group.
  return idRoom ? roomLink(idRoom, isGroup === 'false') : INBOX;
}

function productLink(idText: string | undefined) {
  const id = readNumber(idText);
  return id ? screenLink(screens.productDetails, { data: { id } }) : INBOX;
}

function orderTarget({ role, orderId }: PushPayload): PushTarget {
  // A missing role counts as the buyer's.
  if (role !== 'seller') return { link: screenLink(screens.myOrder) };
  if (orderId) return { link: saleLink(orderId) };
  // With no order to show, the seller's home opens. It needs the seller mode, which routePush sets
  // before it follows the link.
  return { sellerMode: true, link: screenLink(extraScreens.sellerHome, { screen: screens.sellerHomepage }) };
}

/** `orderId` holds the kind of the target, its id and the campaign, joined by colons. */
function storePromotionTarget({ orderId = '' }: PushPayload): PushTarget {
  // 'store:12:901' gives store 12 and campaign 901. An empty orderId gives no campaign, and then
  // nothing is reported.
  const [kind, id, campaignId] = orderId.split(':');
  // False for another kind and zero for 'store:0:901' both skip the store, yet the campaign is
  // still passed on below.
  const storeId = kind === 'store' && readNumber(id);
  if (storeId) return { campaignId, link: screenLink(screens.classicHair, { storeId }) };
  return { campaignId, link: kind === 'product' ? productLink(id) : INBOX };
}

function marketTarget(push: PushPayload, { isAdmin, hasMarketTab }: PushContext): PushTarget {
  // Tab 2 is asked for only while the market tab is there, otherwise tab 0.
  const tabIndex = hasMarketTab ? 2 : 0;
  const params = push.notificationId ? { tabIndex, openNotificationId: push.notificationId } : { tabIndex };
  return marketOrderTarget(push, isAdmin) ?? { link: screenLink(screens.notificationScreens, params) };
}

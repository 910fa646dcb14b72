/*
 * Checks where a push leads and when a second tap is ignored. One table compares the whole link
 * with the expected route and params and makes sure that the route exists. A second table looks at
 * targets that also carry a url, a campaign or the seller mode. The last test moves a fake clock
 * across the edge of the repeat window.
 */
import { APP_ROUTES } from '@/app/routes/routeNames';
import type { PushPayload } from '@/core/push/PushPayload';
import { holdsNavigator } from '@/navigation/routeLayout';

import { createRepeatGuard } from './createRepeatGuard';
import { pushTargetOf } from './pushTargetOf';

/**
 * With the market tab on, a market push that has no target of its own expects tab 2 of the inbox,
 * as in the last case.
 */
const CONTEXT = { isAdmin: false, hasMarketTab: true };
const INBOX = 'notificationScreens';
const SALE = { selectedOrder: { id: '4' }, isSeller: true };

/**
 * Each case holds a push, the route and its params. Some pushes carry two signals to fix which one
 * wins: the meeting invite also has type '1' and still opens the meeting, while a STORY_LIKE
 * without a storyId falls through to its type, FANS.
 */
const CASES: [PushPayload, string, object | undefined][] = [
  [{}, INBOX, undefined],
  [{ kind: 'MEETING_INVITE', meetingCode: 'ab12cd', type: '1' }, 'Meeting', { code: 'AB12CD' }],
  [{ notifyType: 'NEW_ANNOUNCEMENT', announcementId: '3' }, INBOX, { openAnnouncementId: '3' }],
  [{ type: 'ZIBBO_PROMO', day: '2' }, 'Zibbo', { screen: 'ZibboHome', params: { day: '2' } }],
  [{ notifyType: 'ZIBBO_PROMO', screen: 'ZibboBlackFriday' }, 'ZibboBlackFriday', {}],
  [{ type: 'driver_ride_offer' }, 'DriverHome', undefined],
  [{ type: 'CORVX_ARRIVED', id: '7' }, 'CorvXRide', { id: '7' }],
  [{ type: 'CORVX' }, 'CorvXRides', undefined],
  [{ kind: 'job_offer' }, 'DriverHome', undefined],
  [{ type: 'FOOD_ORDER_READY', orderId: '4' }, 'CorvEatOrder', { id: '4' }],
  [{ kind: 'relation_accepted', userId: '5' }, 'ProfileHubView', { userId: '5' }],
  [
    { notifyType: 'STORY_LIKE', storyId: '9', fromUserId: '5' },
    'BottomTab',
    { screen: 'Fennik', params: { storyId: '9', useId: '5', time: expect.any(Number) } },
  ],
  [{ notifyType: 'STORY_LIKE', type: 'FANS' }, 'CorvantaFans', {}],
  [{ type: 'AI_VIDEO_READY', jobId: 'j' }, 'AiVideoResult', { jobId: 'j' }],
  [{ type: 'LIVE', liveId: '8' }, 'LiveViewer', { liveId: 8, hostName: '' }],
  [{ type: 'LIVE', liveId: 'abc' }, INBOX, undefined],
  [
    { type: '1', postId: '6', notifyType: 'COMMENT_REPLY', commentId: '2' },
    'PostDetail',
    { postId: '6', openComments: true, commentId: '2' },
  ],
  [{ type: '1' }, INBOX, undefined],
  [{ type: '3', role: 'buyer', orderId: '4' }, 'MyOrder', undefined],
  [{ type: '4', role: 'seller', orderId: '4' }, 'OrderDetails', SALE],
  [{ type: '8', link: 'single/17' }, 'ChatMessages', { idRoom: '17' }],
  [{ type: '8', link: 'group/17' }, 'GroupChatMessage', { idRoom: '17' }],
  [{ type: '8', link: 'single' }, INBOX, undefined],
  [{ type: '8', link: '/chat' }, 'ChatScreen', { page: 'zibbo', isDirect: true }],
  [{ type: 'chat', conversationId: '9' }, 'GroupChatMessage', { idRoom: '9' }],
  [{ type: 'chat', roomId: '9', isGroup: 'false' }, 'ChatMessages', { idRoom: '9' }],
  [{ type: 'store_new_product', orderId: '55' }, 'ProductDetails', { data: { id: 55 } }],
  [{ type: 'store_promo', orderId: 'store:12:901' }, 'ClassicHair', { storeId: 12 }],
  [{ type: 'ZIBBO', kind: 'shopify_order_zibbo_shipped', orderId: '4' }, 'MyOrder', { orderId: '4' }],
  [{ type: 'ZIBBO', kind: 'shopify_admin_paid', orderId: '4' }, 'MyOrder', { shopifyOrderId: '4' }],
  [{ type: 'ZIBBO', kind: 'zibbo_drive_order', orderId: '4' }, 'ZibboDriveOrder', { orderId: '4' }],
  [{ type: 'ZIBBO', kind: 'order_new', orderId: '4' }, 'OrderDetails', SALE],
  [{ type: 'ZIBBO', kind: 'refund_new', orderId: '4' }, 'RequestedRefund', undefined],
  [
    { type: 'ZIBBO', kind: 'order_new', notificationId: '1' },
    INBOX,
    { tabIndex: 2, openNotificationId: '1' },
  ],
];

test.each(CASES)('%j opens the registered route %s', (push, screen, params) => {
  // toEqual treats an undefined property like a missing one, so the comment case passes although
  // its params also hold an undefined replyToCommentId.
  expect(pushTargetOf(push, CONTEXT).link).toEqual({ type: 'screen', screen, params });
  // The expected names are plain strings, so a renamed route fails here even if the link itself
  // still matches.
  expect(holdsNavigator(screen) || APP_ROUTES.some((name) => name === screen)).toBe(true);
});

// In 'store:0:901' the store id is zero, which names no store: the link falls back to the inbox,
// but campaign 901 is kept. The upper-case HTTPS address has to pass as a web address too.
test.each<[PushPayload, object]>([
  [
    { type: '3', role: 'seller' },
    { sellerMode: true, link: { screen: 'sellerHome' } },
  ],
  [
    { type: 'store_promo', orderId: 'store:0:901' },
    { campaignId: '901', link: { screen: INBOX } },
  ],
  [{ url: 'HTTPS://news.example' }, { url: 'HTTPS://news.example', link: { screen: INBOX } }],
  [{ type: 'ZIBBO', kind: 'shopify_admin_paid' }, { url: expect.stringContaining('/zibbo/shopify?tab=buy') }],
])('%j does more than open a screen', (push, target) => {
  expect(pushTargetOf(push, { ...CONTEXT, isAdmin: true })).toMatchObject(target);
});

test('the same tap counts once in four seconds', () => {
  // The guard reads Date.now, so the clock must be a fake one for the single milliseconds below to
  // be exact.
  jest.useFakeTimers();
  const isRepeat = createRepeatGuard();
  const push = { type: '8', link: 'single/1' };

  expect(isRepeat(push)).toBe(false);
  jest.advanceTimersByTime(3999);
  expect(isRepeat(push)).toBe(true);
  // The repeat at 3999 ms did not renew the window, which still counts from the first tap, so at
  // 4000 ms the push is new again.
  jest.advanceTimersByTime(1);
  expect(isRepeat(push)).toBe(false);
  expect(isRepeat({ ...push, link: 'single/2' })).toBe(false);
  // Neither push has a subject field, so only the kind keeps their keys apart.
  expect([{ kind: 'relation_request' }, { kind: 'corvin_proof' }].map(isRepeat)).toEqual([false, false]);
  jest.useRealTimers();
});

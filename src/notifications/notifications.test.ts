/*
 * Runs sample notifications through grouping, routing and the wording of cards, mostly as tables
 * of input and expected result. The samples are built by `notice`, which sends raw fields through
 * the inbox's own reader, so the tests also depend on how that reader normalizes ids and types.
 * One test works differently: it fills the tray of the simulated device, clears it and looks at
 * what is left.
 */
import { extrasStrings } from '@/family/embed/extrasStrings';
import { moveStrings } from '@/money/balance/activity/moveStrings';
import { localNotifications } from '@/platform/localNotifications';
import { device } from '@/testing/device';

import { bankCard, generalCard, marketCard } from './cards/cardContent';
import { cardStrings } from './cards/cardStrings';
import { groupByUser } from './inbox/groupByUser';
import { readInboxNotification } from './inbox/InboxNotification';
import { clearShownNotifications } from './inbox/systemTray';
import { marketTarget } from './routing/marketTarget';
import { notificationTarget } from './routing/notificationTarget';

const LIAM = { id: 2, username: 'liam' };

const to = (screen: string, params?: object) => ({ type: 'screen', screen, params });
const toSale = (id: string) => to('OrderDetails', { selectedOrder: { id }, isSeller: true });

/**
 * Every notice has the id 1 and comes from liam unless `more` says otherwise, because `more` is
 * spread last. An unreadable sample throws here instead of failing later as a wrong target or
 * text.
 */
function notice(type: unknown, data: object = {}, more: object = {}) {
  const read = readInboxNotification({ id: 1, type, data, byUser: LIAM, ...more });
  if (!read) throw new Error('unreadable notification');
  return read;
}

it('folds one member’s social notices, and nothing else', () => {
  // Notices 1, 3 and 5 share a member and fold into `u:2:1` with a count of 3, although notice 2
  // stands between them. Type 47 and the notice without a member each keep a row of their own.
  const rows = groupByUser([
    notice(13),
    notice(47, {}, { id: 2 }),
    notice('14', {}, { id: 3 }),
    notice(13, {}, { id: 4, byUser: null }),
    notice(43, {}, { id: 5 }),
  ]);
  expect(rows.map((row) => [row.__groupKey, row.__count])).toEqual([
    ['u:2:1', 3],
    ['n:2:2', 1],
    ['n:4:4', 1],
  ]);
});

// In this table `null` means that something needed is missing, and `undefined` that the notice
// leads nowhere. The type is compared strictly: the number 14 opens a post with its comments,
// while the text '14' gives `undefined` even with a post id.
it.each([
  [
    notice(14, { postId: 9, commentId: 3 }),
    to('PostDetail', { postId: '9', commentId: '3', openComments: true }),
  ],
  [notice('14', { postId: 9 }), undefined],
  [notice(47, { conversationId: 5, isGroup: true }), to('GroupChatMessage', { idRoom: '5' })],
  [notice(47), null],
  [notice(13, {}, { byUser: null }), null],
  [notice(48, {}, { liveId: '7' }), to('LiveViewer', { liveId: 7, hostName: 'liam' })],
  [notice(48, { liveId: 0 }), null],
  [notice(57, { offerId: 4 }), to('corvinJob', { jobId: '4' })],
  [notice(61, { jobId: '' }), to('corvinRecruiter')],
  [notice(32, { buyerId: 1 }), to('MyOrder')],
  [notice(32, { buyerId: 2, orderId: 8 }), toSale('8')],
  [notice(35, { orderId: 8, reviewId: 1 }), toSale('8')],
  [notice(35, { orderId: 8, buyerId: 1 }), to('MyOrder', { orderId: '8' })],
  [notice(35), undefined],
  [notice(62, {}, { post: { id: 6 } }), to('PostDetail', { postId: '6' })],
  [notice(23), undefined],
])('routes notification %#', (notification, target) => {
  // The reader is member '1', so a `buyerId` of 1 makes the order their own purchase and 2 makes
  // it a sale. `toEqual` passes over properties that are undefined, which is why the expected
  // params leave out an absent `replyToCommentId`.
  expect(notificationTarget(notification, '1')).toEqual(target);
});

it('takes only what it lists out of the system tray', async () => {
  // Of these three only '13' is listed in the inbox, so it alone should go.
  for (const type of ['8', '13', 'live-location'])
    await localNotifications.show({ id: type, title: type, channelId: 'any', data: { type } });
  // It carries no data, and that is enough for it to stay.
  await localNotifications.show({ title: 'Ongoing call', channelId: 'any' });
  // Pushes that the system drew are told apart by their tag: `chat_7` stays and the other one
  // goes.
  device.notifications.drawPush('Ben liked your post', 'FCM-Notification:1');
  device.notifications.drawPush('Liam wrote to you', 'chat_7');
  await clearShownNotifications();
  expect(device.notifications.shown.map(({ title }) => title)).toEqual([
    '8',
    'live-location',
    'Ongoing call',
    'Liam wrote to you',
  ]);
});

// The kind `shopify_admin_paid` appears twice because only an administrator is sent to the web
// page.
it.each([
  ['shopify_order_zibbo_shipped', false, { link: to('MyOrder', { orderId: '8' }) }],
  ['shopify_admin_paid', false, { link: to('MyOrder', { shopifyOrderId: '8' }) }],
  ['shopify_admin_paid', true, { url: expect.stringContaining('/zibbo/shopify?tab=buy') }],
  ['refund_rejected', false, { link: to('refundedProducts') }],
  ['store_approved', false, { asSeller: to('sellerHome', { screen: 'Stores' }) }],
  ['store_team_added', false, { asSeller: to('sellerHome', { screen: 'sellerHomepage' }) }],
  ['product_approved', false, { asSeller: to('Product') }],
])('routes the marketplace kind %s (administrator: %s)', (kind, isAdmin, target) => {
  // Each row carries order 8, so the refund and store rows also show that an order id alone does
  // not decide the target.
  expect(marketTarget({ kind, orderId: '8' }, isAdmin)).toEqual(target);
});

/**
 * The reader is ava with the id '1', which the order cards compare with `buyerId`. The stamp test
 * replaces `today` with a midnight in milliseconds.
 */
const context = {
  me: { id: '1', username: 'ava' },
  strings: cardStrings.in('en'),
  moves: moveStrings.in('en'),
  relations: extrasStrings.in('en'),
  today: 0,
};

// The general card drops the stray 'Undefined' and the extra spaces from the server's text. The
// same amount reads 1500 on the general card and 1,500 on the bank card.
it.each([
  [generalCard, notice(13, {}, { notificationData: ' Undefined  liked it' }), '@liam', 'liked it'],
  [generalCard, notice(13, {}, { byUser: null }), 'Corvanta', 'New activity'],
  [
    generalCard,
    notice(23, { amount: 1500, tokenSymbol: 'CVQ', from: 'admin', reason: 'Prize' }),
    'Corvanta',
    'Received 1500 CVQ from Corvanta · Prize.',
  ],
  [bankCard, notice(23, { amount: 1500, tokenSymbol: 'CVQ' }), '@liam', 'You received 1,500 CVQ from @liam'],
  [bankCard, notice(60, { body: 'Transfer arrived' }), '@liam', '🏦 Transfer arrived'],
  [
    bankCard,
    notice(22, { source: 'giftcard', amount: 27, tokenSymbol: 'USDC', cardValue: 25 }),
    'Gift card',
    'You paid 27 USDC for a $25 gift card',
  ],
  [marketCard, notice(32, { buyerId: 1 }), 'ava', 'Your order has been placed'],
  [marketCard, notice(32, { buyerId: 2 }), 'liam', 'liam order has been placed'],
])('words card %#', (contentOf, notification, title, text) => {
  expect(contentOf(notification, context)).toMatchObject({ title, text });
});

it('dates what came before midnight', () => {
  const came = notice(13, {}, { createdAt: new Date(2026, 2, 4, 16, 24).toISOString() });
  // Months count from zero, so 2 is March. Both dates are built in local time, which keeps 16:24
  // the same in whatever zone the test runs. Seen on the 4th the stamp is the time alone, and on
  // the 5th the day comes before it.
  const stampOn = (day: number) => generalCard(came, { ...context, today: +new Date(2026, 2, day) }).stamp;
  expect([4, 5].map(stampOn)).toEqual(['16:24', '4 Mar · 16:24']);
});

/*
 * Keeps each member's inbox and tells them of new events. A seed fills the inboxes of ava and omar
 * with samples of every section, while `notify` looks an event up in `NEWS`, drops it if the
 * member shouldn't hear of it, and otherwise writes it to the inbox and sends it as a push. Both
 * paths produce the same stored shape, newest first, with seeded ids kept below those of new
 * entries.
 */
import type { NotificationKind } from '@/settings/account/notifications/notificationPrefs';

import { sendPush } from '../kit/push.ts';
import { cycle } from '../kit/seeding.ts';
import { createIds, createMemberState } from '../kit/state.ts';
import { ago, now } from '../kit/time.ts';
import { orderIdOf, SEEDED_ORDERS, seededPartnerOrderId } from './market/orderIds.ts';
import { productPhoto } from './media.ts';
import { idOf, type Member } from './members.ts';
import { notificationPrefs } from './notificationPrefs.ts';
import type { Username } from './people.ts';
import { eitherBlocks } from './relations.ts';

/**
 * Besides sorting the inbox, this decides in `notify` whether a block between two members holds
 * news back: it does so only for "Fennik".
 */
export type Section = 'Fennik' | 'Zibbo' | 'Bank' | 'CorvIn';

export interface StoredNotification {
  id: number;
  type: number;
  notificationDataType: Section;
  notificationData?: string;
  byUserId?: number;
  data?: object;
  isRead: boolean;
  createdAt: string;
}

/**
 * The text ends up as `notificationData`. A null `by` means that no member is behind the news.
 */
type Row = [type: number, by: Username | null, data?: object, text?: string];

const UNREAD = 6;
/**
 * Has to stay within 2000, or the social ids would run into the marketplace's, which start at
 * 2001.
 */
const CROWDED_SIZE = 1000;
export const USDC_ADDRESS = '0x1000000000000000000000000000000000000002';
const OUTSIDE_WALLET = '0x7a3f5c9e1b2d4f6a8c0e1d3b5a7c9e2f4b6d81c4';

/**
 * The place of a row sets its id, its age and whether it is unread, so a new row at the top shifts
 * all three for the rows below it.
 */
const SOCIAL: Row[] = [
  [13, 'liam', { postId: 101 }, 'liked your post'],
  [14, 'liam', { postId: 101, commentId: 1 }, 'commented: “Worth every minute of lost sleep.”'],
  [1, 'liam', {}, 'started following you'],
  [47, 'liam', { conversationId: 501, video: true }],
  [48, 'maya', { liveId: 1, title: 'Sunrise from the ridge' }],
  [40, 'amara'],
  [44, 'elena'],
  [37, 'maya', { postId: 101, commentId: 2, replyToCommentId: 1 }, 'replied to your comment'],
  [15, 'priya', { postId: 102 }, 'reposted your post'],
  [16, 'omar', { postId: 103 }, 'mentioned you in a post'],
  [17, 'chloe', { postId: 104 }, 'tagged you in a post'],
  [38, 'hana', { postId: 101, commentId: 3 }, 'liked your comment'],
  [39, 'diego', { postId: 101, commentId: 4 }, 'mentioned you in a comment'],
  [41, 'marco'],
  [43, 'zoe'],
  [50, 'amara', { postId: 105, storeName: 'Ava’s Attic' }],
  [62, 'maya', { postId: 102 }, 'shared a new post'],
  [63, 'jonas'],
  [64, 'liam'],
];

const PROFESSIONAL: Row[] = [
  [55, 'priya'],
  [56, 'noah'],
  [57, null, { jobId: 1 }],
  [58, null, { jobId: 1 }],
  [59, null, { companyId: 1, body: 'Terra Ceramics posted an update' }],
  [61, 'diego', { jobId: 2 }],
];

/**
 * Rows of one type can differ by their data: of the three with type 22, one has no `source`, one
 * has "fans" and one "giftcard".
 */
const BANK: Row[] = [
  [23, 'liam', { amount: 25, tokenSymbol: 'USDC', reason: 'Dinner on Friday' }],
  [23, null, { amount: 1500, tokenSymbol: 'CVQ', from: 'admin' }],
  [22, 'sofia', { amount: 18.5, tokenSymbol: 'USDC', tokenAddress: USDC_ADDRESS }],
  [12, null, { amount: 200, token: 'USDC', tokenAddress: USDC_ADDRESS }],
  [20, null, { amount: 75, tokenAddress: USDC_ADDRESS, toAddress: OUTSIDE_WALLET }],
  [21, null, { amount: 1200, tokenAddress: USDC_ADDRESS, toAddress: OUTSIDE_WALLET }],
  [46, null, { fromAmount: 50, fromToken: 'USDC', toAmount: 1250, toToken: 'CVQ' }],
  [
    22,
    'maya',
    { amount: 5, tokenSymbol: 'USDC', tokenAddress: USDC_ADDRESS, source: 'fans', fansKind: 'tip' },
  ],
  [
    22,
    'noah',
    {
      amount: 27,
      tokenSymbol: 'USDC',
      tokenAddress: USDC_ADDRESS,
      source: 'giftcard',
      cardCurrency: 'EUR',
      cardValue: 25,
    },
  ],
  [60, null, { body: 'A bank transfer of €120.00 has arrived' }],
];

/**
 * A function and not a constant like the other rows, because one row names the member as buyer and
 * the product photo's address may only be built inside a seed.
 */
function marketRows(memberId: number): Row[] {
  const productImage = productPhoto('mug').url;
  // These share type 49 and are told apart by `kind`. Their wording lies in `data.body`, so
  // `notificationData` stays undefined.
  const notice = (kind: string, body: string, more?: object): Row => [49, null, { kind, body, ...more }];
  return [
    notice('store_approved', 'Your store is approved and open for orders'),
    [32, 'sofia', { orderId: orderIdOf(SEEDED_ORDERS.avasLamp), buyerId: memberId, productImage }],
    [42, 'sofia', { orderId: orderIdOf(SEEDED_ORDERS.avasMugs) }],
    [35, 'sofia', { orderId: orderIdOf(SEEDED_ORDERS.olderSale) }],
    [33, 'sofia'],
    [36, 'sofia', { productId: 502 }],
    notice('auction_outbid', 'You have been outbid', { productId: 501, productImage }),
    notice('order_new', 'You have a new order', { orderId: orderIdOf(SEEDED_ORDERS.newSale) }),
    notice('product_approved', 'Your product is now on sale'),
    notice('store_team_added', 'You joined a store’s team'),
    notice('zibbo_drive_order', 'A driver has picked up your order', {
      orderId: orderIdOf(SEEDED_ORDERS.avasLamp),
    }),
    notice('zibbo_drive_seller', 'A driver is on the way to your store', {
      orderId: orderIdOf(SEEDED_ORDERS.newSale),
    }),
    notice('shopify_order_paid', 'Your partner-shop order is paid', { orderId: seededPartnerOrderId(1) }),
    notice('shopify_order_zibbo_shipped', 'Your partner-shop order has shipped', {
      orderId: orderIdOf(SEEDED_ORDERS.avasMugs),
    }),
    notice('shopify_admin_paid', 'A partner-shop order is ready to buy', {
      orderId: seededPartnerOrderId(0),
    }),
  ];
}

function seed(memberId: number): StoredNotification[] {
  // Nobody gets news of their own doing, as in `notify`. Omar loses the row in which he mentions
  // someone, and the 18 that remain are repeated up to 1000.
  const ofOthers = SOCIAL.filter(([, by]) => !by || idOf(by) !== memberId);
  const social =
    memberId === idOf('omar')
      ? Array.from({ length: CROWDED_SIZE }, (_, place) => cycle(ofOthers, place))
      : ofOthers;
  // The order of the sections gives the id blocks and, by 20 minutes each, the age of their first
  // rows. Social places 0 to 5 are 0, 0, 0, 4, 8 and 12 minutes old. Other rows age by the square
  // of their place, so social place 6 is 432 minutes old, until the cap takes over: place 20 is
  // 4800 minutes old and place 21 is 4821. From there on rows lie one minute apart, which keeps
  // omar's thousandth within about four days.
  const sections: [Section, Row[]][] = [
    ['Fennik', social],
    ['Zibbo', marketRows(memberId)],
    ['Bank', BANK],
    ['CorvIn', PROFESSIONAL],
  ];

  // Ids count from 1 in the social section, from 2001 in the marketplace, and so on.
  return sections
    .flatMap(([notificationDataType, rows], section) =>
      rows.map(([type, by, data, notificationData], place) => ({
        id: section * 2000 + place + 1,
        type,
        notificationDataType,
        notificationData,
        data,
        byUserId: by ? idOf(by) : undefined,
        isRead: section > 0 || place >= UNREAD,
        // The first three are of this moment, so that they share a day whatever the hour.
        minutesAgo:
          section === 0 && place < UNREAD
            ? Math.max(0, place - 2) * 4
            : 20 * section + Math.min(12 * place ** 2, 4800 + place),
      })),
    )
    .sort((a, b) => a.minutesAgo - b.minutesAgo)
    .map(({ minutesAgo, ...row }) => ({ ...row, createdAt: ago({ minutes: minutesAgo }) }));
}

/** Newest first. Ava has one of every kind, Omar over a thousand, and the others start with none. */
export const notifications = createMemberState((memberId) =>
  [idOf('ava'), idOf('omar')].includes(memberId) ? seed(memberId) : [],
);

interface News {
  /** The inbox's number for it: `NotificationType` in the app. */
  type: number;
  section: Section;
  text: string;
  /** What the inbox and the push both say about it, besides the caller's data. */
  data?: Record<string, string>;
  /** What only the push says. */
  push?: Record<string, string>;
  /** The member's switch for it, if there is one. */
  kind?: NotificationKind;
}

const aboutMember = (type: number, text: string): News => ({
  type,
  section: 'Fennik',
  text,
  push: { type: '2' },
});

/**
 * The push has a numbering of its own, so its "1" is unrelated to the inbox's `type`. Without a
 * `kind`, as for STORE_TAG, the member has no switch to turn the news off.
 */
const aboutPost = (type: number, text: string, kind?: NotificationKind): News => ({
  type,
  section: 'Fennik',
  text,
  push: { type: '1' },
  kind,
});

/**
 * The kind goes into `data` and not `push`, because the inbox needs it too: type 49 alone doesn't
 * say what happened.
 */
const ofMarket = (kind: string, text: string): News => ({
  type: 49,
  section: 'Zibbo',
  text,
  data: { kind },
  push: { type: 'ZIBBO' },
});

/**
 * `satisfies` checks every row yet keeps the names of the keys, so `notify` accepts only news that
 * is listed here. Two rows may share a type: FUNDS_RECEIVED and FANS_RECEIVED are both 23 and
 * differ in their text and push.
 */
const NEWS = {
  FOLLOW_USER: { ...aboutMember(1, 'started following you'), kind: 'follower' },
  FOLLOW_REQUEST: {
    type: 43,
    section: 'Fennik',
    text: 'asked to follow you',
    push: { type: 'FOLLOW_REQUEST' },
  },
  FOLLOW_ACCEPTED: aboutMember(44, 'accepted your follow request'),
  POST_CREATED: aboutPost(62, 'shared a new post', 'postCreate'),
  POST_LIKE: aboutPost(13, 'liked your post', 'postLike'),
  POST_SHARE: aboutPost(15, 'reposted your post', 'postShare'),
  POST_TAG: aboutPost(17, 'tagged you in a post', 'postTag'),
  STORE_TAG: aboutPost(50, 'tagged your store in a post'),
  POST_COMMENT: aboutPost(14, 'commented on your post', 'postComment'),
  COMMENT_REPLY: aboutPost(37, 'replied to your comment', 'commentReply'),
  COMMENT_LIKE: aboutPost(38, 'liked your comment', 'likeComment'),
  COMMENT_MENTION: aboutPost(39, 'mentioned you in a comment', 'postTag'),
  STORY_LIKE: { type: 40, section: 'Fennik', text: 'liked your story' },
  MISSED_CALL: { type: 47, section: 'Fennik', text: 'called you', push: { type: '8' } },
  LIVE: { type: 48, section: 'Fennik', text: 'is live', push: { type: 'LIVE' } },
  RELATION_REQUEST: {
    type: 63,
    section: 'Fennik',
    text: 'sent you a relationship request',
    push: { kind: 'relation_request' },
  },
  RELATION_ACCEPTED: {
    type: 64,
    section: 'Fennik',
    text: 'accepted your relationship request',
    push: { kind: 'relation_accepted' },
  },
  ORDER_NEW: ofMarket('order_new', 'You have a new order'),
  // Opens the sale, as a new one does.
  ORDER_CANCELLED: ofMarket('order_new', 'A buyer has cancelled an order'),
  DRIVE_ORDER: ofMarket('zibbo_drive_order', 'Your delivery has moved on'),
  DRIVE_SELLER: ofMarket('zibbo_drive_seller', 'A courier delivery of your store has moved on'),
  PARTNER_ORDER: ofMarket('shopify_order_moved', 'Your partner-shop order has moved on'),
  REFUND_NEW: ofMarket('refund_new', 'A buyer asks for a refund'),
  REFUND_REJECTED: ofMarket('refund_rejected', 'Your refund request has been declined'),
  OUTBID: ofMarket('auction_outbid', 'You have been outbid'),
  STORE_APPROVED: ofMarket('store_approved', 'Your store is approved and open for orders'),
  STORE_TEAM: ofMarket('store_team_added', 'You joined a store’s team'),
  PRODUCT_APPROVED: ofMarket('product_approved', 'Your product is now on sale'),
  PRODUCT_NEW: {
    type: 36,
    section: 'Zibbo',
    text: 'has listed a new product',
    push: { type: 'store_new_product' },
  },
  REFUND_ACCEPTED: { type: 33, section: 'Zibbo', text: 'accepted your refund request', push: { type: '3' } },
  FUNDS_RECEIVED: { type: 23, section: 'Bank', text: 'sent you money', push: { type: '9' } },
  FANS_RECEIVED: { type: 23, section: 'Bank', text: 'supports you', push: { type: 'FANS' } },
  PAY_IN_DONE: { type: 12, section: 'Bank', text: 'Your pay-in has arrived', push: { type: '9' } },
  PAYOUT_DONE: { type: 20, section: 'Bank', text: 'Your pay-out is complete', push: { type: '9' } },
  PAYOUT_FAILED: { type: 21, section: 'Bank', text: 'Your pay-out has failed', push: { type: '9' } },
  BANK: { type: 60, section: 'Bank', text: 'News of your euro account', push: { type: '60' } },
  CONNECTION_REQUEST: { type: 55, section: 'CorvIn', text: 'wants to connect', push: { type: '55' } },
  CONNECTION_ACCEPTED: {
    type: 56,
    section: 'CorvIn',
    text: 'accepted your connection request',
    push: { type: '56' },
  },
  JOB_MATCH: { type: 57, section: 'CorvIn', text: 'A job matches your profile', push: { type: '57' } },
  JOB_APPLICATION: { type: 58, section: 'CorvIn', text: 'News of your application', push: { type: '58' } },
  JOB_APPLICANT: { type: 61, section: 'CorvIn', text: 'applied to your job post', push: { type: '61' } },
  COMPANY: { type: 59, section: 'CorvIn', text: 'News of your company page', push: { type: '59' } },
  ORDER_DELIVERED: { type: 35, section: 'Zibbo', text: 'Your order has been delivered', push: { type: '3' } },
  ORDER_SHIPPED: { type: 42, section: 'Zibbo', text: 'shipped your order', push: { type: '3' } },
} satisfies Record<string, News>;

/**
 * Starts above the highest seeded id, 6006, so a new entry can't repeat one in the same inbox.
 */
const nextId = createIds(10_001);

/**
 * Makes the push data flat text: `{ postId: 101, video: true }` becomes "101" and "true".
 * Undefined values are dropped, as they would otherwise arrive as the word "undefined"; null does
 * arrive as "null".
 */
const asTexts = (data: object) =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, String(value)]),
  );

/**
 * Tells a member what has happened, in the inbox and by a push. `by` is the member who did it; the text then
 * follows that member's name. A new kind of news is a row in `NEWS`, and `body` words one of them anew.
 */
export function notify(
  memberId: number,
  by: Member | null,
  notifyType: keyof typeof NEWS,
  data: { body?: string; [name: string]: unknown } = {},
): void {
  // The `News` type is needed here: the rows differ in which optional fields they have, and
  // without it those fields could not be read from all of them.
  const { type, section, text: usual, data: fixed, push, kind }: News = NEWS[notifyType];
  // Returning here skips the inbox as well as the push. Only an explicit false turns a kind off,
  // and news without a `kind` passes. With `by` null the first comparison can't match.
  if (memberId === by?.id || (kind && notificationPrefs(memberId)[kind] === false)) return;
  // Market, bank and work news still arrive between members who block each other, so an order's
  // progress isn't lost.
  if (by && section === 'Fennik' && eitherBlocks(memberId, by.id)) return;
  const text = data.body ?? usual;
  // Shared by the entry and the push, so that the push can point to its entry.
  const id = nextId();
  notifications(memberId).unshift({
    id,
    type,
    notificationDataType: section,
    notificationData: text,
    byUserId: by?.id,
    data: { ...fixed, ...data },
    isRead: false,
    createdAt: now(),
  });
  // Later spreads win, so the caller's data can replace even `type` or `notifyType`. When liam
  // likes post 101, the title is "liam liked your post" and the data holds type "1" and postId
  // "101". The inbox entry keeps the text without the name, and has `byUserId` for it.
  sendPush(memberId, {
    notification: { title: by ? `${by.username} ${text}` : text },
    data: {
      notifyType,
      notificationId: String(id),
      ...fixed,
      ...push,
      ...(by && { fromUserId: String(by.id) }),
      ...asTexts(data),
    },
  });
}

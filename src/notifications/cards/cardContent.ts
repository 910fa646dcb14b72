/*
 * Builds the picture, title, text and stamp of a card in three variants: general, marketplace and
 * bank. Each variant is a plain function of the notification and its context. They share
 * `pictureOf`, `titleOf` and `stampOf` and differ in the text function, the date pattern and the
 * cases they settle before falling back on the shared ones.
 */
import dayjs from 'dayjs';

import { formatTokenAddress } from '@/core/format/walletAddresses';
import { FANS_BRAND } from '@/money/balance/activity/moveLabels';
import type { InboxNotification } from '@/notifications/inbox/InboxNotification';
import { isOneOf, NotificationType as Type } from '@/notifications/NotificationType';

import {
  type CardContext,
  handleOf,
  isOwnOrder,
  isPlatformFunds,
  nameOf,
  PLATFORM_NAME,
} from './CardContext';
import { bankText, marketText, notificationText } from './notificationText';

export type CardMark = 'payinSuccess' | 'payoutSuccess' | 'payinFail' | 'swapPayin' | 'appLogo';
export type CardPicture = CardMark | { uri: string | undefined };

interface CardContent {
  picture: CardPicture;
  title: string;
  text: string;
  stamp: string;
}

export type ContentOf = (notification: InboxNotification, context: CardContext) => CardContent;

/**
 * Lookup converts nothing, so a type that arrived as text does not match a numeric key. The key
 * type is `unknown` because a notification's type may also be a string or undefined.
 */
const MARKS = new Map<unknown, CardMark>([
  [Type.payInDone, 'payinSuccess'],
  [Type.payoutDone, 'payoutSuccess'],
  [Type.payoutFailed, 'payinFail'],
  [Type.swap, 'swapPayin'],
  [Type.market, 'appLogo'],
  [Type.bankMovement, 'appLogo'],
]);

const showsProduct = ({ type }: InboxNotification) => isOneOf(type, [Type.orderPlaced, Type.market]);

/**
 * The first match wins: product image, platform funds, mark by type, sender's avatar. A market
 * notification without a product image therefore gets the logo, while a placed order without one
 * gets the sender's avatar.
 */
function pictureOf(notification: InboxNotification): CardPicture {
  const { type, data, byUser } = notification;
  if (showsProduct(notification) && data.productImage) return { uri: data.productImage };
  if (isPlatformFunds(notification)) return 'appLogo';
  return MARKS.get(type) ?? { uri: byUser?.avatarUrl };
}

function titleOf(notification: InboxNotification, context: CardContext): string {
  const { type, data } = notification;
  const { strings, me } = context;
  const wallet = (address?: string) =>
    address ? `${strings.externalWallet} ${formatTokenAddress(address)}` : strings.externalWallet;

  switch (type) {
    case Type.orderPlaced:
      // On the reader's own order the title is their own username, empty while the member is not
      // known.
      return isOwnOrder(notification, context) ? (me?.username ?? '') : nameOf(notification, context);
    case Type.payInDone:
      return wallet(data.tokenAddress);
    case Type.payoutDone:
    case Type.payoutFailed:
      return wallet(data.toAddress);
    case Type.swap:
      return strings.internalSwap;
    case Type.market:
      return 'Zibbo';
    default:
      // The platform check comes first, so funds from 'admin' carry the platform's name even if a
      // sender with a username is attached.
      if (isPlatformFunds(notification) || !notification.byUser?.username) return PLATFORM_NAME;
      return handleOf(notification, context);
  }
}

function stampOf({ createdAt }: InboxNotification, pattern: string) {
  // `dayjs(undefined)` means the current time, whereas `dayjs(null)` is invalid. The `?? null`
  // thus gives a notification without a date an empty stamp instead of the present moment.
  const date = dayjs(createdAt ?? null);
  return date.isValid() ? date.format(pattern) : '';
}

/**
 * With `today` on 14 May, a notification of that day at 16:24 is stamped "16:24", and one of the
 * day before "13 May · 16:24". A missing `createdAt` passes the same-day check as the current
 * time, but `stampOf` still returns an empty text.
 */
export const generalCard: ContentOf = (notification, context) => ({
  picture: pictureOf(notification),
  title: titleOf(notification, context),
  text: notificationText(notification, context),
  stamp: stampOf(
    notification,
    dayjs(notification.createdAt).isSame(context.today, 'day') ? 'HH:mm' : 'D MMM · HH:mm',
  ),
});

/**
 * Types that show no product bypass `pictureOf` and `titleOf`, so they get the sender's avatar and
 * bare username, without the "@". `marketText` has no answer for some types, and the card then
 * shows an empty text.
 */
export const marketCard: ContentOf = (notification, context) => ({
  picture: showsProduct(notification) ? pictureOf(notification) : { uri: notification.byUser?.avatarUrl },
  title: showsProduct(notification)
    ? titleOf(notification, context)
    : (notification.byUser?.username ?? 'Zibbo'),
  text: marketText(notification, context) ?? '',
  stamp: stampOf(notification, 'DD/MM/YYYY'),
});

/**
 * The source decides before the type does, so a gift card payment is titled as a gift card and not
 * by its sender. The picture still follows the type.
 */
function bankTitle(notification: InboxNotification, context: CardContext) {
  const { source } = notification.data;
  if (source === 'fans') return FANS_BRAND;
  return source === 'giftcard' ? context.strings.giftCard : titleOf(notification, context);
}

export const bankCard: ContentOf = (notification, context) => ({
  picture: pictureOf(notification),
  title: bankTitle(notification, context),
  text: bankText(notification, context),
  stamp: stampOf(notification, 'DD/MMM/YYYY'),
});

/*
 * Writes the sentence on a card, one function per wording. `marketText` knows a few types and
 * returns undefined for the others. `notificationText` covers the rest and falls back on
 * `marketText`, then on the server's text, then on a general phrase. `bankText` settles money
 * movements itself and passes what remains to `notificationText`, so a change there can also show
 * on the bank tab.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { convertBlanceWithDecimal } from '@/core/format/money/amounts';
import { getTokenNameByAddress } from '@/core/format/walletAddresses';
import { fill } from '@/i18n/fill';
import { fansMoveText } from '@/money/balance/activity/moveLabels';
import type { InboxNotification } from '@/notifications/inbox/InboxNotification';
import { NotificationType as Type } from '@/notifications/NotificationType';

import {
  bodyOf,
  type CardContext,
  handleOf,
  isOwnOrder,
  isPlatformFunds,
  nameOf,
  PLATFORM_NAME,
} from './CardContext';

/**
 * `compact` drops undefined and empty words, so a missing token leaves no trailing space: ('5',
 * undefined) gives "5".
 */
const spaced = (...words: (string | undefined)[]) => compact(words).join(' ');
/**
 * A missing amount is formatted as '0', so the sentence still has a number in it.
 */
const sum = (amount: string | undefined, token: string | undefined) =>
  spaced(convertBlanceWithDecimal(amount ?? '0'), token);

// The server writes the word in the place of a name that it lacks.
const cleaned = (text = '') =>
  text
    .replace(/\bundefined\b/gi, '')
    .replace(/\s{2,}/g, ' ')
    .trim();

/** The text on the marketplace tab, for the types that have one. */
export function marketText(notification: InboxNotification, context: CardContext): string | undefined {
  const s = context.strings;
  switch (notification.type) {
    case Type.orderPlaced:
      return isOwnOrder(notification, context)
        ? s.ownOrderPlaced
        : fill(s.orderPlaced, { user: nameOf(notification, context) });
    case Type.refundAccepted:
      return s.refundAccepted;
    case Type.ratePurchase:
      return s.ratePurchase;
    case Type.productListed:
      return s.aProductListed;
    case Type.orderShipped:
      return s.orderShipped;
    case Type.market:
      return bodyOf(notification) ?? '';
    // Undefined, unlike an empty text, tells `notificationText` to go on to its next fallback.
    default:
      return undefined;
  }
}

/** The text on the general tabs. */
export function notificationText(notification: InboxNotification, context: CardContext): string {
  const { type, data, byUser } = notification;
  const s = context.strings;
  const body = bodyOf(notification);
  // A function rather than a value, so the amount is formatted and the token looked up just for
  // the cases that call it.
  const payout = () => ({ amount: sum(data.amount, getTokenNameByAddress(data.tokenAddress)) });

  switch (type) {
    case Type.storeTagged:
      return `🏪 ${fill(s.plcStoreTagged, { store: data.storeName ?? '' })}`;
    case Type.missedCall:
      return dotted(data.video ? `📹 ${s.ntMissedVideo}` : `📞 ${s.ntMissedCall}`, s.ntCallBack);
    case Type.followRequested:
      return s.pvAsked;
    case Type.followAccepted:
      return s.pvAccepted;
    case Type.relationRequested:
      return `👪 ${context.relations.requestNotif}`;
    case Type.relationAccepted:
      return `👪 ${context.relations.acceptedNotif}`;
    case Type.connectionRequested:
      return `💼 ${s.corvinWantsConnect}`;
    case Type.connectionAccepted:
      return `💼 ${s.corvinAccepted}`;
    case Type.jobMatch:
      return `💼 ${body ?? s.corvinJobMatch}`;
    case Type.applicationChanged:
      return `📣 ${body ?? s.corvinApplicationUpdate}`;
    // There is no phrase to fall back on here: without a body the icon stands alone.
    case Type.company:
      return spaced('🏢', body);
    case Type.newApplicant:
      return `📥 ${body ?? s.corvinApplicationNew}`;
    case Type.bankMovement:
      return `🏦 ${body ?? s.bankMovement}`;
    case Type.live:
      return dotted(`🔴 ${s.ntIsLive}`, data.title);
    case Type.storyLiked:
      return `❤️ ${s.ntStoryLike}`;
    case Type.storyCommented:
      return `💬 ${s.ntStoryComment}`;
    // Answered before the default case can reach `marketText`, which words the same type with
    // `aProductListed`.
    case Type.productListed:
      return s.productListed;
    case Type.fundsReceived: {
      // The first name is preferred, then the username, then the word for an unknown person.
      const user = isPlatformFunds(notification)
        ? PLATFORM_NAME
        : (byUser?.firstName ?? nameOf(notification, context));
      // `cleaned` runs on the filled sentence before the reason is joined, so the reason keeps its
      // own wording. "Received 5 ABC from undefined" becomes "Received 5 ABC from": the word goes,
      // doubled spaces shrink to one and the ends are trimmed.
      return `${dotted(cleaned(fill(s.received, { amount: spaced(data.amount, data.tokenSymbol), user })), data.reason)}.`;
    }
    // Shows the amount as it was sent. `bankText` catches this type earlier in order to format the
    // number through `sum`.
    case Type.payInDone:
      return fill(s.payInDone, { amount: spaced(data.amount, data.token) });
    case Type.payoutDone:
      return fill(s.payoutDone, payout());
    case Type.payoutFailed:
      return fill(s.payoutFailed, payout());
    case Type.fundsSent:
      return fill(s.paidOut, { ...payout(), user: handleOf(notification, context) });
    case Type.swap:
      return fill(s.swapped, {
        from: sum(data.fromAmount, data.fromToken),
        to: sum(data.toAmount, data.toToken),
      });
    default:
      // The two operators differ on purpose of result: `??` keeps an empty market text, while `||`
      // also replaces an empty one. A server text of just "undefined" is cleaned to nothing and
      // ends as `ntNewActivity`.
      return marketText(notification, context) ?? (cleaned(notification.notificationData) || s.ntNewActivity);
  }
}

function fansContent({ type, data, byUser }: InboxNotification, { strings: s, moves }: CardContext) {
  // The refund flag picks the pair and the type picks within it: a refund with type
  // `fundsReceived` reads `fansNotifRefund`, and with another type `fansNotifRefundTaken`.
  const [incoming, outgoing] = data.fansRefund
    ? [s.fansNotifRefund, s.fansNotifRefundTaken]
    : [s.fansNotifReceived, s.fansNotifPaid];
  const sentence = fill(type === Type.fundsReceived ? incoming : outgoing, {
    amount: sum(data.amount, data.tokenSymbol),
    user: byUser?.username ?? '',
  });
  return dotted(sentence, fansMoveText({ kind: data.fansKind, refund: data.fansRefund }, moves));
}

function giftContent({ type, data, byUser }: InboxNotification, { strings }: CardContext) {
  // 'EUR' with a card value of '25' gives "€25"; without a value the sign stands alone.
  const value = (data.cardCurrency === 'EUR' ? '€' : '$') + (data.cardValue ?? '');
  // The receiver reads who gave the card and its value; in the other case the sentence names the
  // amount paid beside that value.
  if (type === Type.fundsReceived) return fill(strings.gcbNotifGift, { user: byUser?.username ?? '', value });
  return fill(strings.gcbNotifPaid, { amount: sum(data.amount, data.tokenSymbol), value });
}

/** The text on the bank tab, which groups the digits of every amount and prefers the token's symbol. */
export function bankText(notification: InboxNotification, context: CardContext): string {
  const { type, data } = notification;
  const s = context.strings;
  // Both sources are checked before the type, because such a movement can also be of type
  // `fundsReceived` and would otherwise get the plain transfer sentence.
  if (data.source === 'fans') return fansContent(notification, context);
  if (data.source === 'giftcard') return giftContent(notification, context);
  if (type === Type.payInDone) return fill(s.payInDone, { amount: sum(data.amount, data.token) });
  // Past this line the type is either `fundsSent` or `fundsReceived`, which is why the choice
  // below needs one comparison. `payInDone` has to be handled above, or its amount would go out
  // unformatted.
  if (type !== Type.fundsSent && type !== Type.fundsReceived) return notificationText(notification, context);

  // The address lookup serves just the case where no symbol was sent.
  return fill(type === Type.fundsSent ? s.paidOut : s.youReceived, {
    amount: sum(data.amount, data.tokenSymbol ?? getTokenNameByAddress(data.tokenAddress)),
    user: isPlatformFunds(notification) ? PLATFORM_NAME : handleOf(notification, context),
  });
}

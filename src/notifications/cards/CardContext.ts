/*
 * Gives the three card wordings their shared context and the small questions they ask of a
 * notification: did the funds come from the platform, is the reader the buyer, what is the sender
 * called. The helpers read nothing but their arguments, so a title and a text built from the same
 * notification and context agree.
 */
import type { extrasStrings } from '@/family/embed/extrasStrings';
import type { StringsOf } from '@/i18n/definePack';
import { sameId } from '@/lib/sameId';
import type { MoveStrings } from '@/money/balance/activity/moveStrings';
import type { InboxNotification, NotificationMember } from '@/notifications/inbox/InboxNotification';
import { NotificationType } from '@/notifications/NotificationType';

import type { cardStrings } from './cardStrings';

/** What a card's wording depends on, beside its notification. */
export interface CardContext {
  me: NotificationMember | null | undefined;
  strings: StringsOf<typeof cardStrings>;
  moves: MoveStrings;
  relations: StringsOf<typeof extrasStrings>;
  /** Comes from `useToday`: at midnight, "16:24" becomes yesterday's. */
  today: number;
}

export const PLATFORM_NAME = 'Corvanta';

export const isPlatformFunds = ({ type, data }: InboxNotification) =>
  type === NotificationType.fundsReceived && data.from === 'admin';

export const isOwnOrder = ({ data }: InboxNotification, { me }: CardContext) => sameId(data.buyerId, me?.id);

export const nameOf = ({ byUser }: InboxNotification, { strings }: CardContext) =>
  byUser?.username ?? strings.someone;

/**
 * Tests for a filled username, while `nameOf` tests for a missing one: an empty username gives
 * `strings.someone` here but stays empty there.
 */
export const handleOf = ({ byUser }: InboxNotification, { strings }: CardContext) =>
  byUser?.username ? `@${byUser.username}` : strings.someone;

/**
 * The text inside the details wins over the outer one, which steps in when `data.body` is null or
 * undefined.
 */
export const bodyOf = ({ data, notificationData }: InboxNotification) => data.body ?? notificationData;

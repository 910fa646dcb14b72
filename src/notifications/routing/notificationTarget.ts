/*
 * Decides from a notification's type and data which screen it leads to, without opening anything.
 * Types about posts and comments are settled first by group, and the switch handles the rest one
 * by one. The caller relies on the difference between `null` and `undefined` when it decides
 * whether to mark the notification as read.
 */
import { sameId } from '@/lib/sameId';
import { extraScreens } from '@/navigation/extraScreens';
import { type ScreenLink, screenLink } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import type { InboxNotification } from '@/notifications/inbox/InboxNotification';
import {
  COMMENT_TYPES,
  isOneOf,
  NotificationType as Type,
  POST_TYPES,
} from '@/notifications/NotificationType';

import { saleLink } from './marketOrderTarget';

/** `null` for a notification that lacks what its screen needs, and `undefined` for one that never leads anywhere. */
export function notificationTarget(
  notification: InboxNotification,
  myId: string | undefined,
): ScreenLink | null | undefined {
  const { type, data, byUser } = notification;
  const { postId, commentId, replyToCommentId, conversationId, liveId, companyId, jobId, orderId } = data;
  // The member who caused the notification comes first; the id in the data serves only when that
  // member is absent.
  const userId = byUser?.id ?? data.userId;

  if (isOneOf(type, [...POST_TYPES, ...COMMENT_TYPES, Type.storeTagged])) {
    const openComments = isOneOf(type, COMMENT_TYPES);
    return postId
      ? screenLink(screens.PostDetail, { postId, commentId, replyToCommentId, openComments })
      : null;
  }

  switch (type) {
    case Type.missedCall:
      return conversationId
        ? screenLink(data.isGroup ? screens.GroupChatMessage : screens.chatMessages, {
            idRoom: conversationId,
          })
        : null;
    case Type.live:
      // An id of 0 counts as missing here and gives `null`.
      return liveId ? screenLink(screens.liveViewer, { liveId, hostName: byUser?.username ?? '' }) : null;
    case Type.followRequested:
      return screenLink(screens.followRequests);
    case Type.relationRequested:
      return screenLink(screens.relationRequests);
    case Type.member:
    case Type.followAccepted:
    case Type.relationAccepted:
      // Without a member it would open one's own.
      return userId ? screenLink(screens.profileHubView, { userId }) : null;
    case Type.connectionRequested:
    case Type.connectionAccepted:
      return screenLink(screens.corvinProfile, { userId });
    case Type.company:
      return companyId ? screenLink(screens.corvinCompany, { companyId }) : null;
    // This case and the next two never give `null`: without a job id they open a more general
    // screen instead.
    case Type.newApplicant:
      return jobId ? screenLink(screens.corvinJobApplicants, { jobId }) : screenLink(screens.corvinRecruiter);
    case Type.applicationChanged:
      return jobId ? screenLink(screens.corvinJob, { jobId }) : screenLink(screens.corvinMyApplications);
    case Type.jobMatch:
      return jobId ? screenLink(screens.corvinJob, { jobId }) : screenLink(screens.corvinJobs);
    case Type.orderPlaced:
      // For the reader '1', a buyer of 1 opens their own orders, while a buyer of 2 with order 8
      // opens that sale.
      return sameId(data.buyerId, myId) ? screenLink(screens.myOrder) : saleLink(orderId);
    case Type.ratePurchase:
      // A seller's page cannot load what the member bought.
      if (orderId && sameId(data.buyerId, myId)) return screenLink(screens.myOrder, { orderId });
      // A buyer has already returned above, so this is the seller's side. The order is tested
      // before the review: order 8 with review 1 opens the sale.
      if (orderId) return saleLink(orderId);
      return data.reviewId ? screenLink(screens.reviews) : undefined;
    case Type.bankMovement:
      return screenLink(extraScreens.corvantaBank);
    case Type.post: {
      // The id may sit in three places, and the first one present wins. A notification that has
      // only an embedded post with the id 6 opens post 6.
      const id = notification.postId ?? postId ?? notification.post?.id;
      return id ? screenLink(screens.PostDetail, { postId: id }) : null;
    }
    default:
      return undefined;
  }
}

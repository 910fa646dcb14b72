import { sameId } from '@/lib/sameId';
import { extraScreens } from '@/navigation/extraScreens';
import type { RouteName } from '@/navigation/RouteParams';
import { screens } from '@/navigation/screens';
import type { InboxNotification } from '@/notifications/inbox/InboxNotification';
import {
  COMMENT_TYPES,
  isOneOf,
  NotificationType as Type,
  POST_TYPES,
} from '@/notifications/NotificationType';

export interface ScreenTarget {
  screen: RouteName;
  params?: object;
}

export const to = (screen: RouteName, params?: object): ScreenTarget => ({ screen, params });

export const toSale = (id = '') => to(screens.orderDetails, { selectedOrder: { id }, isSeller: true });

/** `null` for a notification that lacks what its screen needs, and `undefined` for one that never leads anywhere. */
export function notificationTarget(
  notification: InboxNotification,
  myId: string | undefined,
): ScreenTarget | null | undefined {
  const { type, data, byUser } = notification;
  const { postId, commentId, replyToCommentId, conversationId, liveId, companyId, jobId, orderId } = data;
  const userId = byUser?.id ?? data.userId;

  if (isOneOf(type, [...POST_TYPES, ...COMMENT_TYPES, Type.storeTagged])) {
    const openComments = isOneOf(type, COMMENT_TYPES);
    return postId ? to(screens.PostDetail, { postId, commentId, replyToCommentId, openComments }) : null;
  }

  switch (type) {
    case Type.missedCall:
      return conversationId
        ? to(data.isGroup ? screens.GroupChatMessage : screens.chatMessages, { idRoom: conversationId })
        : null;
    case Type.live:
      return liveId ? to(screens.liveViewer, { liveId, hostName: byUser?.username ?? '' }) : null;
    case Type.followRequested:
      return to(screens.followRequests);
    case Type.relationRequested:
      return to(screens.relationRequests);
    case Type.member:
      return to(screens.profileHubView, { userId: byUser?.id });
    case Type.followAccepted:
    case Type.relationAccepted:
      return to(screens.profileHubView, { userId });
    case Type.connectionRequested:
    case Type.connectionAccepted:
      return to(screens.corvinProfile, { userId });
    case Type.company:
      return companyId ? to(screens.corvinCompany, { companyId }) : null;
    case Type.newApplicant:
      return jobId ? to(screens.corvinJobApplicants, { jobId }) : to(screens.corvinRecruiter);
    case Type.applicationChanged:
      return jobId ? to(screens.corvinJob, { jobId }) : to(screens.corvinMyApplications);
    case Type.jobMatch:
      return jobId ? to(screens.corvinJob, { jobId }) : to(screens.corvinJobs);
    case Type.orderPlaced:
      return sameId(data.buyerId, myId) ? to(screens.myOrder) : toSale(orderId);
    case Type.ratePurchase:
      if (orderId) return toSale(orderId);
      return data.reviewId ? to(screens.reviews) : undefined;
    case Type.bankMovement:
      return to(extraScreens.corvantaBank);
    case Type.post: {
      const id = notification.postId ?? postId ?? notification.post?.id;
      return id ? to(screens.PostDetail, { postId: id }) : null;
    }
    default:
      return undefined;
  }
}

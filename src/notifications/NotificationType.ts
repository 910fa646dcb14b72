/** The server's numbers for the kinds of notification that the app tells apart. */
export const NotificationType = {
  member: 1,
  payInDone: 12,
  payoutDone: 20,
  payoutFailed: 21,
  fundsSent: 22,
  fundsReceived: 23,
  orderPlaced: 32,
  refundAccepted: 33,
  ratePurchase: 35,
  productListed: 36,
  storyLiked: 40,
  storyCommented: 41,
  orderShipped: 42,
  followRequested: 43,
  followAccepted: 44,
  swap: 46,
  missedCall: 47,
  live: 48,
  market: 49,
  storeTagged: 50,
  connectionRequested: 55,
  connectionAccepted: 56,
  jobMatch: 57,
  applicationChanged: 58,
  company: 59,
  bankMovement: 60,
  newApplicant: 61,
  post: 62,
  relationRequested: 63,
  relationAccepted: 64,
} as const;

export const POST_TYPES = [13, 15, 16, 17];
export const COMMENT_TYPES = [14, 37, 38, 39];

/** Folded into one row for each member. */
export const GROUPED_TYPES = [
  NotificationType.member,
  ...POST_TYPES,
  ...COMMENT_TYPES,
  NotificationType.followRequested,
];

export const PROFESSIONAL_TYPES = [NotificationType.connectionRequested, NotificationType.connectionAccepted];

/** A type that came as text is none of them. */
export const isOneOf = (type: unknown, types: readonly number[]) => types.some((known) => known === type);

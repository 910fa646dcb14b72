import { readId, readNumber, readRecord, readText } from '@/lib/read';

const TEXT_DETAILS = [
  'postId',
  'commentId',
  'replyToCommentId',
  'storeName',
  'conversationId',
  'userId',
  'companyId',
  'body',
  'orderId',
  'buyerId',
  'reviewId',
  'kind',
  'productId',
  'productImage',
  'amount',
  'token',
  'tokenSymbol',
  'tokenAddress',
  'toAddress',
  'fromAmount',
  'toAmount',
  'fromToken',
  'toToken',
  'source',
  'from',
  'reason',
  'fansKind',
  'cardCurrency',
  'cardValue',
] as const;

/** Which details are there depends on the type. Ids and amounts are held as texts. */
export type NotificationDetails = { [Name in (typeof TEXT_DETAILS)[number]]?: string } & {
  isGroup?: boolean;
  video?: boolean;
  fansRefund?: boolean;
  liveId?: number;
  title?: string;
  jobId?: string;
};

export interface NotificationMember {
  id?: string;
  username?: string;
  firstName?: string;
  avatarUrl?: string;
}

export interface InboxNotification {
  id: string;
  /** As it came: only grouping takes a text for the number that it spells. */
  type?: number | string;
  isRead?: boolean;
  /** The server's own text. */
  notificationData?: string;
  /** "Fennik" for the social section. */
  notificationDataType?: string;
  createdAt?: string;
  byUser?: NotificationMember;
  /** The post that is named beside `data`, by `postId` or else by `post`. */
  postId?: string;
  post?: { id?: string };
  data: NotificationDetails;
}

function readDetails(value: unknown, outerLiveId: unknown): NotificationDetails {
  const data = readRecord(value);
  return {
    ...Object.fromEntries(TEXT_DETAILS.map((name) => [name, readId(data[name])])),
    isGroup: Boolean(data.isGroup),
    video: Boolean(data.video),
    fansRefund: Boolean(data.fansRefund),
    liveId: readNumber(data.liveId ?? outerLiveId),
    title: readText(readRecord(data.data).title) ?? readText(data.title),
    jobId: readId(data.jobId ?? readRecord(data.job).id ?? data.offerId ?? data.postingId),
  };
}

function readSender(value: unknown): NotificationMember {
  const { id, username, firstName, avatarUrl } = readRecord(value);
  return {
    id: readId(id),
    username: readText(username),
    firstName: readText(firstName),
    avatarUrl: readText(avatarUrl),
  };
}

/** One without an id could be neither marked nor deleted, and is left out. */
export function readInboxNotification(value: unknown): InboxNotification | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  return {
    id,
    type: typeof sent.type === 'number' ? sent.type : readText(sent.type),
    isRead: Boolean(sent.isRead),
    notificationData: readText(sent.notificationData),
    notificationDataType: readText(sent.notificationDataType),
    createdAt: readText(sent.createdAt),
    byUser: readSender(sent.byUser),
    postId: readId(sent.postId),
    post: { id: readId(readRecord(sent.post).id) },
    data: readDetails(sent.data, sent.liveId),
  };
}

import { chunk, difference, noop, retry, uniq } from 'es-toolkit';

import { COLLECTION } from '@/chat/core/chatKinds';
import { App } from '@/core/api/App';
import { readFailure } from '@/core/http/readFailure';
import { watchAccount } from '@/lib/accountChange';
import { documents } from '@/platform/documents';

import { ZIBBO } from './chatPaths';
import { fetchChatProfile } from './chatProfiles';
import type { DirectMessageDoc } from './messageDocs';

/** The most values that the database takes in one "in" filter. */
const IN_FILTER_LIMIT = 30;
const RETRY_MS = 5000;

interface ChatNotificationBody {
  content: string | null;
  /** What the notification shows. */
  message: string | null;
  recipients: string[];
  from: string;
  link: string;
  title: string;
}

/** A message that the phone keeps until it has a line needs its push then. */
function onceThereIsALine<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const isSameMember = watchAccount();
  return retry(async () => (isSameMember() ? ask() : undefined), {
    delay: RETRY_MS,
    shouldRetry: (error) => readFailure(error).kind === 'offline',
  });
}

function requestPush(body: ChatNotificationBody): void {
  if (body.recipients.length === 0) return;
  const now = new Date();
  const push = { ...body, createdAt: now, updatedAt: now, contentType: 'TEXT', isPushed: false };
  // Whatever else fails, the message arrives without one.
  onceThereIsALine(() => App.sendChatNotification(push)).catch(noop);
}

/** Nothing once another member has signed in. */
async function offlineAmong(memberIds: string[]): Promise<string[] | undefined> {
  const lookUp = () =>
    Promise.all(
      chunk(uniq(memberIds), IN_FILTER_LIMIT).map((ids) =>
        documents.query({ collection: COLLECTION.USERS, where: [['id', 'in', ids]] }),
      ),
    );
  const found = await onceThereIsALine(lookUp);
  return found?.flat().flatMap(({ id, data }) => (data.online === true ? [] : id));
}

async function pushToPeer(
  { message, sender }: DirectMessageDoc,
  peerId: string,
  title: string,
  link: string,
) {
  if (await fetchChatProfile(peerId).catch(() => undefined))
    requestPush({ content: message, message, recipients: [peerId], from: sender.id, link, title });
}

/** @public Only marketplace rooms ask for a push at present. */
export const createPrivateNotificationIfNeeded = (
  message: DirectMessageDoc,
  peerId: string,
  title: string,
  roomId: string,
) => pushToPeer(message, peerId, title, `single/${roomId}`);

export async function createPrivateZibboNotificationIfNeeded(
  message: DirectMessageDoc,
  peerId: string,
  title: string,
  /** As far as the phone knows, which without a line is how it was before. */
  isPeerOnline = false,
) {
  if (isPeerOnline && !(await offlineAmong([peerId]).catch(noop))?.length) return;
  const side = await documents.get(ZIBBO.side(peerId, message.senderId)).catch(() => null);
  if (side?.data.isMuted !== true) await pushToPeer(message, peerId, title, '/chat');
}

interface GroupPush {
  content: string;
  memberIds: string[];
  senderId: string;
  senderName: string;
  title: string;
  excludedIds: string[];
  /** They get a push of their own, also when connected or excluded. */
  mentionedIds: string[];
  roomId: string;
}

export async function createGroupNotification(push: GroupPush): Promise<void> {
  const { content, senderId, senderName, title, excludedIds, mentionedIds, roomId } = push;
  const offline = await offlineAmong(push.memberIds).catch((error: unknown) =>
    console.warn('Error querying Firestore:', error),
  );
  if (!offline) return;

  const shared = { content, from: senderId, link: `group/${roomId}`, title };
  const recipients = difference(offline, [senderId, ...excludedIds, ...mentionedIds]);
  requestPush({ ...shared, recipients, message: `${senderName}: ${content}` });
  requestPush({ ...shared, recipients: mentionedIds, message: `${senderName} mentioned you` });
}

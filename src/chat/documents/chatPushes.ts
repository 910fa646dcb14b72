import { chunk, difference, noop, retry, uniq } from 'es-toolkit';

import { COLLECTION } from '@/chat/core/chatKinds';
import { App } from '@/core/api/App';
import { readFailure } from '@/core/http/readFailure';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { readBoolean, readId, readRecord, readText } from '@/lib/read';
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

interface PeerPush {
  text: string | null;
  senderId: string;
  peerId: string;
  title: string;
  /** As far as the phone knows, which without a line is how it was before. */
  isPeerOnline?: boolean;
}

function readPeerPush(value: unknown): PeerPush | undefined {
  const { text, senderId, peerId, title, isPeerOnline } = readRecord(value);
  const [from, to] = [readId(senderId), readId(peerId)];
  if (!from || !to) return undefined;
  return {
    text: readText(text) ?? null,
    senderId: from,
    peerId: to,
    title: readText(title) ?? '',
    isPeerOnline: readBoolean(isPeerOnline),
  };
}

/** A message that the phone keeps until it has a line needs its push then. */
function onceThereIsALine<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const isSameMember = watchAccount();
  return retry(async () => (isSameMember() ? ask() : undefined), {
    delay: RETRY_MS,
    shouldRetry: (error) => readFailure(error).kind === 'offline',
  });
}

async function requestPush(body: ChatNotificationBody): Promise<void> {
  if (body.recipients.length === 0) return;
  const now = new Date();
  const push = { ...body, createdAt: now, updatedAt: now, contentType: 'TEXT', isPushed: false };
  // Whatever else fails, the message arrives without one.
  await onceThereIsALine(() => App.sendChatNotification(push)).catch(noop);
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

async function pushToPeer({ text, senderId, peerId, title }: PeerPush, link: string) {
  if (await fetchChatProfile(peerId).catch(() => undefined))
    await requestPush({ content: text, message: text, recipients: [peerId], from: senderId, link, title });
}

/** @public Only marketplace rooms ask for a push at present. */
export const createPrivateNotificationIfNeeded = (push: PeerPush, roomId: string) =>
  pushToPeer(push, `single/${roomId}`);

/** What a peer of the marketplace is still to hear of, by when it was written. It outlives the app, as the message does. */
const waiting = createKeptEntries('chatPushes', readPeerPush);
const inTurn = createAccountStore(createQueue);

async function pushToZibboPeer(push: PeerPush) {
  const { senderId, peerId, isPeerOnline } = push;
  if (isPeerOnline && !(await offlineAmong([peerId]).catch(noop))?.length) return;
  const side = await documents.get(ZIBBO.side(peerId, senderId)).catch(() => null);
  if (side?.data.isMuted !== true && side?.data.isBlocked !== true) await pushToPeer(push, '/chat');
}

/** One after another, or the peer would read an older message last. */
const sendInTurn = (key: string) =>
  inTurn.get()(async () => {
    const isSameMember = watchAccount();
    const push = waiting.get()[key];
    if (push) await pushToZibboPeer(push);
    if (isSameMember()) waiting.set(key, undefined);
  });

export function createPrivateZibboNotificationIfNeeded(
  { messageId, message: text, senderId, createdAt }: DirectMessageDoc,
  push: Pick<PeerPush, 'peerId' | 'title' | 'isPeerOnline'>,
): Promise<void> {
  const key = `${createdAt.toISOString()} ${messageId}`;
  waiting.set(key, { text, senderId, ...push });
  return sendInTurn(key);
}

/** The app may have ended before there was a line. */
export async function resumeChatPushes(): Promise<void> {
  await waiting.load();
  await Promise.all(Object.keys(waiting.get()).sort().map(sendInTurn));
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
  void requestPush({ ...shared, recipients, message: `${senderName}: ${content}` });
  void requestPush({ ...shared, recipients: mentionedIds, message: `${senderName} mentioned you` });
}

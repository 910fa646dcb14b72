import { findMessage } from '@/chat/room/history/historyApi';
import { Chat } from '@/core/api/Chat';
import { mainApi } from '@/core/http/apiClient';
import { findWhenDone } from '@/core/http/findWhenDone';
import { untilGone } from '@/core/http/isGone';
import { serverNow } from '@/core/http/serverClock';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { keepLooking, timeOfTimeout } from '@/core/sending/keepLooking';
import { apiPath } from '@/lib/apiPath';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { readRecord, readText, unwrapData } from '@/lib/read';

import { type ChatMessage, readChatMessage } from './ChatMessage';
import { type PollResults, readPollResults } from './ChatPoll';
import { readChatRoomSummary } from './ChatRoomSummary';
import type { MessageMeta } from './MessageMeta';
import { mayBeUsed } from './newClientId';

/** For the calls that deliver something to a room's members. */
export const DELIVERY = { timeoutMs: 30_000 };
const VIEW_ONCE_TIMEOUT_MS = 20_000;
const READ_RECEIPTS = 'conversation/prefs/read-receipts';

export interface MessageBody {
  content: string;
  mediaType: string;
  clientId: string;
  replyToId?: string | null;
  mentionIds?: readonly string[];
  meta?: MessageMeta;
  file?: string;
  fileThumb?: string | null;
}

const messagesPath = (roomId: string) => apiPath`conversation/${roomId}/message`;
const messagePath = (roomId: string, messageId: string) =>
  apiPath`conversation/${roomId}/message/${messageId}`;

/** When the server took too long with a message, by its client id. */
const timeouts = new Map<string, number | undefined>();

/**
 * Rejects when the answer holds no saved message. Sending the same `clientId` again is safe: the server would take it for
 * another message, so it is looked for first, among all since it was written. Whoever deletes it meanwhile ends that by the
 * `signal`, and it is not sent again.
 */
export async function sendChatMessage(
  roomId: string,
  body: MessageBody,
  writtenAt = serverNow() - HOUR_MS,
  signal?: AbortSignal,
): Promise<ChatMessage> {
  const find = () => findMessage(roomId, ({ clientId }) => clientId === body.clientId, writtenAt - MINUTE_MS);
  async function findWhileWanted() {
    const found = await find();
    if (!found && signal?.aborted) throw new Error('It was deleted');
    return found;
  }
  const look = () => keepLooking(findWhileWanted, timeouts.get(body.clientId));
  const earlier = mayBeUsed(body.clientId) ? await findWhenDone(look, messagesPath(roomId)) : undefined;
  async function post() {
    const answer = await mainApi.post(messagesPath(roomId), body, DELIVERY).catch((error: unknown) => {
      timeouts.set(body.clientId, timeOfTimeout(error));
      throw error;
    });
    const saved = readChatMessage(unwrapData(answer));
    if (!saved) throw new Error('The answer holds no message');
    return saved;
  }
  return earlier ?? answerOr(post(), find);
}

/** The server toggles: the member's own emoji, sent again, is taken back. */
export async function reactToMessage(roomId: string, messageId: string, emoji: string): Promise<void> {
  await mainApi.put(`${messagePath(roomId, messageId)}/reaction`, { emoji });
}

/** `options` is the member's whole choice after the change. */
export async function votePoll(
  roomId: string,
  messageId: string,
  options: readonly number[],
): Promise<PollResults> {
  const send = () => mainApi.post(`${messagePath(roomId, messageId)}/poll/vote`, { options });
  return readPollResults(unwrapData(await answerOrRepeat(['vote', messageId], send)));
}

export async function closePoll(roomId: string, messageId: string): Promise<PollResults> {
  const send = () => mainApi.post(`${messagePath(roomId, messageId)}/poll/close`, {});
  return readPollResults(unwrapData(await answerOrRepeat(['poll', messageId], send)));
}

/** For a member who has heard nothing, it is tried once more. What is gone by then has been deleted. */
export function deleteChatMessage(roomId: string, messageId: string, type: 'all' | 'me') {
  const send = () => untilGone(Chat.DeleteMessage(roomId, messageId, { type }));
  return answerOr(send(), async () => {
    await send();
    return true;
  });
}

export async function openViewOnce(
  roomId: string,
  messageId: string,
): Promise<{ file: string; mediaType?: string }> {
  const answer = await mainApi.post(
    `${messagePath(roomId, messageId)}/view-once/open`,
    {},
    { timeoutMs: VIEW_ONCE_TIMEOUT_MS },
  );
  const media = readRecord(unwrapData(answer));
  const file = readText(media.file);
  if (!file) throw new Error('VIEW_ONCE_NOT_FOUND');
  return { file, mediaType: readText(media.mediaType) };
}

export async function getSavedConversation() {
  return readChatRoomSummary(unwrapData(await mainApi.get('conversation/saved')));
}

const isEnabled = (answer: unknown, sent = true) =>
  (readRecord(unwrapData(answer)).enabled ?? sent) !== false;

export const getReadReceipts = async () => isEnabled(await mainApi.get(READ_RECEIPTS));

export const setReadReceipts = async (enabled: boolean) =>
  isEnabled(await mainApi.put(READ_RECEIPTS, { enabled }), enabled);

/** Tells the server that the member has seen the room up to now. The member's devices then hear "CHAT_READ". */
export async function sendRoomSeen(roomId: string): Promise<void> {
  await mainApi.post(apiPath`conversation/${roomId}/seen`, {});
}

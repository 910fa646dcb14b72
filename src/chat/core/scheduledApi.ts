/*
 * Reads and changes the messages that wait on the server to be sent later. Answers are unwrapped
 * and read field by field into `ScheduledMessage`, so callers never handle the raw JSON. Creating
 * and sending now both pass the `DELIVERY` options, while moving and cancelling use the client's
 * defaults and return nothing.
 */
import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

import { DELIVERY, type MessageBody } from './chatApi';
import type { ChatMessage } from './ChatMessage';
import { readMessageMeta } from './MessageMeta';

export interface ScheduledMessage {
  id: string;
  /** "pending" while it waits. */
  status: string;
  /**
   * Empty when the answer has no readable time, so check it before parsing it as a date.
   */
  sendAt: string;
  payload: Pick<ChatMessage, 'content' | 'mediaType' | 'meta'>;
}

/**
 * Only the id is indispensable, because updating, cancelling and sending now all address the entry
 * by it. Other missing texts become empty, except `mediaType`, which may stay undefined.
 */
function readScheduledMessage(value: unknown): ScheduledMessage | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  // The content may sit under `payload` or directly on the entry; both forms give the same result.
  const { content, mediaType, meta } = readRecord(sent.payload ?? sent);
  return {
    id,
    status: readText(sent.status) ?? '',
    sendAt: readText(sent.sendAt) ?? '',
    payload: {
      content: readText(content) ?? '',
      mediaType: readText(mediaType),
      meta: readMessageMeta(meta),
    },
  };
}

const listPath = (roomId: string) => apiPath`conversation/${roomId}/scheduled`;
const entryPath = (roomId: string, id: string) => apiPath`conversation/${roomId}/scheduled/${id}`;

export const scheduledApi = {
  create: async (roomId: string, body: MessageBody & { sendAt: string }) =>
    readScheduledMessage(unwrapData(await mainApi.post(listPath(roomId), body, DELIVERY))),
  /** Give `requireList` to conclude something from what it lacks. */
  list: async (roomId: string, read = readList) =>
    read(unwrapData(await mainApi.get(listPath(roomId))), readScheduledMessage),
  async update(roomId: string, id: string, body: { sendAt: string }) {
    await mainApi.put(entryPath(roomId, id), body);
  },
  async cancel(roomId: string, id: string) {
    await mainApi.delete(entryPath(roomId, id));
  },
  /** A send that did not go through is not a refusal: its `status` is "failed". */
  async sendNow(roomId: string, id: string) {
    // The status is handed on unjudged, so the caller has to look at it even when the request
    // succeeds.
    const answer = await mainApi.post(`${entryPath(roomId, id)}/send-now`, {}, DELIVERY);
    return { status: readText(readRecord(unwrapData(answer)).status) };
  },
};

import { filterAsync, pick } from 'es-toolkit';

import { COLLECTION } from '@/chat/core/chatKinds';
import { readDate, readList, readRecord, readText } from '@/lib/read';
import { documents } from '@/platform/documents';
import { documentPath } from '@/platform/documents/documentPath';
import type { DocumentData, DocumentQuery, Kept, StoredDocument } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';

import { archivePath, type ConversationKind, DIRECT, ZIBBO } from './chatPaths';
import { getFollowed } from './followed';
import { placesOf } from './groupRoomDocs';
import { summaryOf } from './groupRooms';
import { readStoredMessage } from './messageDocs';
import { renewSummary } from './renewSummary';

type Change = (stored: DocumentData) => DocumentData;

/** With the time of the message that it shows, so that an answer which came meanwhile is known to be newer. */
interface Preview {
  update: string;
  data: DocumentData;
}

const edit =
  (fields: DocumentData): Change =>
  () => ({ ...fields, isEdited: true, updatedAt: new Date() });
const togglePin: Change = ({ pinedAt }) => ({ pinedAt: pinedAt ? null : new Date() });
const deleteForAll: Change = () => ({ isDeleteAll: true, deletedIds: [] });

// Writing false over true would bring back a text that was deleted for everyone.
const deleteFor =
  (userId: string): Change =>
  ({ isDeleteAll }) => ({
    deletedIds: addToList(userId),
    ...(isDeleteAll === undefined && { isDeleteAll: false }),
  });

const isSameTime = (one: unknown, other: unknown) =>
  readDate(one) !== undefined && readDate(one)?.getTime() === readDate(other)?.getTime();

/** On a slow line somebody may have answered since the lists were read. */
function renewPreviews(
  kept: Kept,
  previews: readonly Preview[],
  senderId: string,
  messages: DocumentQuery,
  previewOf: (newest: StoredDocument) => DocumentData,
) {
  const createdAt = readDate(previews[0]?.data.updatedAt);
  const places = previews.map(({ update }) => update);
  if (createdAt) void renewSummary(kept, { createdAt, senderId, places, messages }, previewOf);
}

/**
 * Every member's list shows what the room's newest message says, and would go on showing what it said.
 * What only one member deleted goes from their own archive.
 */
async function roomPreviews(message: DocumentData, text: string, onlyFor?: string): Promise<Preview[]> {
  // The list says only that there is an attachment, whatever is written below it.
  if (text && readList(message.attachments, readRecord).length > 0) return [];
  const roomId = readText(message.roomId) ?? '';
  const places = onlyFor
    ? [archivePath(onlyFor, roomId)]
    : await placesOf(roomId, readText(readRecord(message.sender).id) ?? '');
  const previews = places.map(async (update) => {
    const lastUser = readRecord((await getFollowed(update))?.data.lastUser);
    if (!isSameTime(lastUser.updatedAt, message.createdAt)) return [];
    return [{ update, data: { lastUser: { ...lastUser, lastMessage: text }, updatedAt: message.createdAt } }];
  });
  return (await Promise.all(previews)).flat();
}

/** `text` is what the message says from now on, where that changes for everybody or `onlyFor` one member. */
async function changeGroupMessage(id: string, change: Change, text?: string, onlyFor?: string) {
  const path = documentPath(COLLECTION.MESSAGES, id);
  const message = (await documents.get(path))?.data;
  if (!message) return console.warn('Message does not exist.');
  const previews = text === undefined ? [] : await roomPreviews(message, text, onlyFor);
  // Together, or a change that holds would count as failed where the line breaks.
  const kept = await documents.commit([{ update: path, data: change(message) }, ...previews]);
  const messages = { collection: COLLECTION.MESSAGES, where: [['roomId', '==', message.roomId]] as const };
  const actorId = onlyFor ?? readText(readRecord(message.sender).id) ?? '';
  renewPreviews(kept, previews, actorId, messages, ({ data }) =>
    pick(summaryOf(data, []), ['lastUser', 'updatedAt']),
  );
}

/** `id` is that of the caller's copy. Without a peer it is a group room's message. */
function changesOf(kind: ConversationKind) {
  /** The lists show what the newest message says, and would go on showing what it said. */
  async function previewsOf(
    userId: string,
    peerId: string,
    createdAt: unknown,
    text: string,
    onlyFor?: string,
  ): Promise<Preview[]> {
    const own = [kind.side(userId, peerId), kind.archiveCopy(userId, peerId)];
    const summaries = onlyFor ? own : [...own, kind.side(peerId, userId)];
    const showing = await filterAsync(summaries, async (path) =>
      isSameTime((await getFollowed(path))?.data.recentMessageTime, createdAt),
    );
    return showing.map((update) => ({ update, data: { recentMessage: text, updatedAt: createdAt } }));
  }

  /** `text` is what the message says from now on, where that changes for both or `onlyFor` the member. */
  async function apply(
    change: Change,
    id: string,
    userId: string,
    peerId?: string,
    text?: string,
    onlyFor?: string,
  ) {
    if (!peerId) return kind.isZibbo ? undefined : changeGroupMessage(id, change, text, onlyFor);

    const ownPath = `${kind.messages(userId, peerId)}/${documentPath(id)}`;
    const messageId = readText((await documents.get(ownPath))?.data.messageId);
    const collection = kind.messages(peerId, userId);
    const [theirs] = messageId
      ? await documents.query({ collection, where: [['messageId', '==', messageId]], limit: 1 })
      : [];
    // Read again, since the peer may have changed it in the meantime.
    const own = (await documents.get(ownPath))?.data;
    const previews =
      text === undefined ? [] : await previewsOf(userId, peerId, own?.createdAt, text, onlyFor);
    // Together, or the two would read different texts, and where the line breaks a change that holds would count as failed.
    const kept = await documents.commit([
      ...(theirs ? [{ update: `${collection}/${theirs.id}`, data: change(theirs.data) }] : []),
      ...(own ? [{ update: ownPath, data: change(own) }] : []),
      ...previews,
    ]);
    renewPreviews(kept, previews, userId, { collection: kind.messages(userId, peerId) }, (newest) => {
      const { message, createdAt } = readStoredMessage(newest);
      return { recentMessage: message, updatedAt: createdAt };
    });
  }

  return {
    edit: (message: string, userId: string, peerId: string, id: string) =>
      apply(edit({ message }), id, userId, peerId, message),
    remove: (id: string, userId: string, peerId?: string, isDeleteAll = false) =>
      isDeleteAll
        ? apply(deleteForAll, id, userId, peerId, '')
        : apply(deleteFor(userId), id, userId, peerId, '', userId),
    togglePin: (userId: string, id: string, peerId?: string) => apply(togglePin, id, userId, peerId),
  };
}

export const { edit: editMessageDMs, remove: deleteMessage, togglePin: togglePinMessage } = changesOf(DIRECT);

export const {
  edit: editZibboMessageDMs,
  remove: deleteZibboMessage,
  togglePin: togglePinZibboMessage,
} = changesOf(ZIBBO);

// Only what has an attachment can lose its text, and the lists go on naming that.
export const editMessageData = (text: string, id: string) =>
  changeGroupMessage(id, edit({ text }), text || undefined);

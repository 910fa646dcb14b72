import { COLLECTION } from '@/chat/core/chatKinds';
import { readText } from '@/lib/read';
import { documents } from '@/platform/documents';
import { documentPath } from '@/platform/documents/documentPath';
import type { DocumentData } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';

import { type ConversationKind, DIRECT, ZIBBO } from './chatPaths';
import { updateIfPresent } from './updateIfPresent';

type Change = (stored: DocumentData) => DocumentData;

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

async function changeGroupMessage(id: string, change: Change) {
  if (!(await updateIfPresent(documentPath(COLLECTION.MESSAGES, id), change)))
    console.warn('Message does not exist.');
}

/** `id` is that of the caller's copy. Without a peer it is a group room's message. */
function changesOf(kind: ConversationKind) {
  async function apply(change: Change, id: string, userId: string, peerId?: string) {
    if (!peerId) return kind.isZibbo ? undefined : changeGroupMessage(id, change);

    const ownPath = `${kind.messages(userId, peerId)}/${documentPath(id)}`;
    const messageId = readText((await documents.get(ownPath))?.data.messageId);
    if (messageId) {
      const collection = kind.messages(peerId, userId);
      const [theirs] = await documents.query({
        collection,
        where: [['messageId', '==', messageId]],
        limit: 1,
      });
      if (theirs) await documents.update(`${collection}/${theirs.id}`, change(theirs.data));
    }
    // Read again, since the peer may have changed it in the meantime.
    await updateIfPresent(ownPath, change);
  }

  return {
    edit: (message: string, userId: string, peerId: string, id: string) =>
      apply(edit({ message }), id, userId, peerId),
    remove: (id: string, userId: string, peerId?: string, isDeleteAll = false) =>
      apply(isDeleteAll ? deleteForAll : deleteFor(userId), id, userId, peerId),
    togglePin: (userId: string, id: string, peerId?: string) => apply(togglePin, id, userId, peerId),
  };
}

export const { edit: editMessageDMs, remove: deleteMessage, togglePin: togglePinMessage } = changesOf(DIRECT);

export const {
  edit: editZibboMessageDMs,
  remove: deleteZibboMessage,
  togglePin: togglePinZibboMessage,
} = changesOf(ZIBBO);

export const editMessageData = (text: string, id: string) => changeGroupMessage(id, edit({ text }));

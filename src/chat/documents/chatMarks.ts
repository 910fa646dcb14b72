import { pick } from 'es-toolkit';

import type { ChatTab } from '@/chat/core/chatKinds';
import { readDate } from '@/lib/read';
import { documents } from '@/platform/documents';
import type { DocumentData, StoredDocument } from '@/platform/documents/Documents';
import { addToList } from '@/platform/documents/ListChange';

import { type ChatEntry, isRoom } from './ChatEntry';
import { archiveKeyOf, archivePath, DIRECT, roomPath, ZIBBO } from './chatPaths';
import type { ConversationDoc } from './ConversationDoc';
import { removeId, toggleId } from './idLists';
import { updateIfPresent } from './updateIfPresent';

const SUMMARY_FIELDS = [
  'messageType',
  'type',
  'updatedAt',
  'recentMessageTime',
  'recentMessage',
  'recentMessageCreatedBy',
  'seenBy',
];

const copyPath = (userId: string, item: ChatEntry) => archivePath(userId, archiveKeyOf(item));

const PIN_PATHS: Record<ChatTab, (userId: string, item: ChatEntry) => string> = {
  MESSAGE: (userId, { id }) => DIRECT.side(userId, id),
  ZIBBO: (userId, { id }) => ZIBBO.side(userId, id),
  GROUP: (_userId, { id }) => roomPath(id),
  ARCHIVE: copyPath,
};

export async function updatePinRoom(userId: string, tab: ChatTab, item: ChatEntry) {
  const path = PIN_PATHS[tab](userId, item);
  const stored = await documents.get(path);
  await documents.update(path, { pined: toggleId(stored?.data.pined, userId) });
}

const archivedMark = (userId: string, item: ChatEntry, isArchived: boolean) =>
  isRoom(item)
    ? {
        update: roomPath(item.id),
        data: { archiveIds: isArchived ? addToList(userId) : removeId(userId) },
      }
    : { update: (item.isZibbo ? ZIBBO : DIRECT).side(userId, item.id), data: { isArchived } };

/** In one: with only the mark it would be in no list. */
export const createArchiveItem = (userId: string, item: ChatEntry) =>
  documents.commit([
    archivedMark(userId, item, true),
    { set: copyPath(userId, item), data: { ...item, archiveAt: new Date() } },
  ]);

/** What the member wrote into an archived conversation stands only in its copy. */
async function summaryInCopy(userId: string, item: ChatEntry): Promise<DocumentData> {
  if (isRoom(item)) return {};
  const [copy, side] = await Promise.all([
    documents.get(copyPath(userId, item)),
    documents.get((item.isZibbo ? ZIBBO : DIRECT).side(userId, item.id)),
  ]);
  const timeOf = (stored: StoredDocument | null) => Number(readDate(stored?.data.updatedAt) ?? 0);
  return copy && timeOf(copy) > timeOf(side) ? pick(copy.data, SUMMARY_FIELDS) : {};
}

export async function unarchiveItem(userId: string, item: ChatEntry) {
  const { update, data } = archivedMark(userId, item, false);
  await documents.commit([{ update, data: { ...(await summaryInCopy(userId, item)), ...data } }]);
  await documents.delete(copyPath(userId, item));
}

/** Of one conversation only: the member may have another one with the same person. */
export async function muteConversation(userId: string, item: ConversationDoc, isMuted: boolean) {
  await updateIfPresent((item.isZibbo ? ZIBBO : DIRECT).side(userId, item.id), { isMuted });
  await updateIfPresent(copyPath(userId, item), { isMuted });
}

/** For the peer's phone, which is the one that sends and asks for pushes. */
export async function markBlocked(userId: string, peerId: string, isBlocked: boolean) {
  await updateIfPresent(ZIBBO.side(userId, peerId), { isBlocked });
  await updateIfPresent(ZIBBO.archiveCopy(userId, peerId), { isBlocked });
}

/** A mark can be lost with the line, and other apps set none. The peer of one left behind could never write again. */
export async function renewBlockMarks(
  userId: string,
  entries: readonly ChatEntry[],
  blockedIds: readonly string[],
) {
  for (const entry of entries) {
    const isBlocked = blockedIds.includes(entry.id);
    if (!isRoom(entry) && entry.isZibbo && entry.isBlocked !== isBlocked)
      await markBlocked(userId, entry.id, isBlocked);
  }
}

/** `key` is the entry's `archiveKeyOf`. */
export async function readArchiveMessage(key: string, userId: string, isGroup: boolean) {
  if (key && userId)
    await updateIfPresent(archivePath(userId, key), { [isGroup ? 'reads' : 'seenBy']: addToList(userId) });
}

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { readId, readList, readRecord, readText } from '@/lib/read';

export const MAX_FOLDERS = 20;
export const UNREAD_RULE = 'UNREAD';

export interface ChatFolder {
  id: string;
  name: string;
  emoji?: string;
  conversationIds: string[];
  /** Rules that take rooms in: "UNREAD", or a kind of room. */
  includeTypes?: string[];
  /** Kept out whatever the rules say. */
  excludeIds?: string[];
}

type Room = Pick<ChatRoomSummary, 'id' | 'type' | 'unseenCount'>;

function readFolder(value: unknown): ChatFolder | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id || typeof sent.name !== 'string') return undefined;
  return {
    // The list goes back to the server whole, so what this version does not know is kept.
    ...sent,
    id,
    name: sent.name,
    emoji: readText(sent.emoji),
    conversationIds: readList(sent.conversationIds, readId),
    includeTypes: readList(sent.includeTypes, readText),
    excludeIds: readList(sent.excludeIds, readId),
  };
}

export const readFolders = (value: unknown) => readList(value, readFolder).slice(0, MAX_FOLDERS);

export const folderLabel = ({ emoji, name }: ChatFolder) => (emoji ? `${emoji} ${name}` : name);

export function roomInFolder(
  { id, type, unseenCount }: Room,
  { conversationIds, includeTypes = [], excludeIds = [] }: ChatFolder,
): boolean {
  if (excludeIds.includes(id)) return false;
  return (
    conversationIds.includes(id) ||
    includeTypes.includes(type) ||
    (includeTypes.includes(UNREAD_RULE) && unseenCount > 0)
  );
}

export function filterRoomsByFolder(
  rooms: readonly ChatRoomSummary[],
  folder?: ChatFolder,
): readonly ChatRoomSummary[] {
  return folder ? rooms.filter((room) => roomInFolder(room, folder)) : rooms;
}

/** The ids of the folders that a room was picked for. */
export function foldersOfChat(folders: readonly ChatFolder[], roomId: string): string[] {
  return folders.filter(({ conversationIds }) => conversationIds.includes(roomId)).map(({ id }) => id);
}

/** The list with `value` in it once, or without it. */
export function including(list: readonly string[], value: string, isIncluded: boolean): string[] {
  return isIncluded ? [...new Set([...list, value])] : list.filter((other) => other !== value);
}

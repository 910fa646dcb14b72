/*
 * Turns each action on a folder into a function over the whole list and hands it to editFolders,
 * which applies it at once and uploads in the background. The promises therefore settle without
 * waiting for the server.
 */
import { randomInt } from 'es-toolkit';

import { type ChatFolder, foldersOfChat, including, MAX_FOLDERS } from './ChatFolder';
import { editFolders, getFolders } from './folderStore';

/**
 * The suffix runs from 0 to 9999 and tells apart folders made in the same millisecond.
 */
const ID_SUFFIXES = 10_000;

type Changes = Partial<Omit<ChatFolder, 'id'>>;

/** Nothing when there is no room for another folder. */
export async function createFolder(name: string, emoji?: string): Promise<ChatFolder | undefined> {
  // Checked beforehand, because the store cuts the list to MAX_FOLDERS: a 21st folder would be
  // dropped while the caller held its id.
  if ((await getFolders()).length >= MAX_FOLDERS) return undefined;
  const folder = {
    id: `f_${Date.now()}_${randomInt(ID_SUFFIXES)}`,
    name: name.trim() || 'Folder',
    emoji,
    conversationIds: [],
  };
  await editFolders((folders) => [...folders, folder]);
  return folder;
}

/** Give a function when the changes depend on what the folder holds. */
export function updateFolder(
  id: string,
  changes: Changes | ((folder: ChatFolder) => Changes),
): Promise<void> {
  // Fields that the changes do not name stay as they are.
  const change = (folder: ChatFolder) => ({
    ...folder,
    ...(typeof changes === 'function' ? changes(folder) : changes),
  });
  return editFolders((folders) => folders.map((folder) => (folder.id === id ? change(folder) : folder)));
}

/** A blank name keeps the old one; a null emoji clears it. */
export function renameFolder(id: string, name: string, emoji?: string | null): Promise<void> {
  return updateFolder(id, (folder) => ({
    name: name.trim() || folder.name,
    emoji: emoji === null ? undefined : (emoji ?? folder.emoji),
  }));
}

export async function toggleChatInFolder(folderId: string, roomId: string): Promise<void> {
  // Settled before the edit: a chat already in the folder is taken out, otherwise it is put in. An
  // unknown folder id matches nothing.
  const adds = !foldersOfChat(await getFolders(), roomId).includes(folderId);
  await updateFolder(folderId, ({ conversationIds }) => ({
    conversationIds: including(conversationIds, roomId, adds),
  }));
}

export const deleteFolder = (id: string) =>
  editFolders((folders) => folders.filter((folder) => folder.id !== id));

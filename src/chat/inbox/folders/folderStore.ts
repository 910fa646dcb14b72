import { useEffect } from 'react';

import { Chat } from '@/core/api/Chat';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { CHAT_FOLDERS_UPDATED, SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { MINUTE_MS } from '@/lib/durations';
import { readRecord, unwrapData } from '@/lib/read';
import { useStore } from '@/lib/useStore';

import { type ChatFolder, readFolders } from './ChatFolder';
import { storedFolders } from './storedFolders';

/** It may be applied to a list that already holds it, and must then change nothing. */
export type FolderEdit = (folders: ChatFolder[]) => ChatFolder[];

const NONE: ChatFolder[] = [];

const folders = createAccountStore<ChatFolder[] | undefined>(() => undefined);
const link = createAccountStore(() => ({
  fetchedAt: 0,
  unsent: new Set<FolderEdit>(),
  inTurn: createQueue(),
}));

function apply(list: unknown) {
  const sound = readFolders(list);
  folders.set(sound);
  // The stored copy only speeds up the next start.
  storedFolders.write(sound).catch(() => undefined);
}

const listIn = (body: unknown) => readRecord(unwrapData(unwrapData(body))).folders;

/** The server's list replaces ours, but for the edits that it has not heard of yet. */
function takeFromServer(body: unknown) {
  const list = listIn(body);
  if (Array.isArray(list))
    apply([...link.get().unsent].reduce((edited, edit) => edit(edited), readFolders(list)));
}

export async function getFolders(): Promise<ChatFolder[]> {
  const isSameMember = watchAccount();
  const loaded = folders.get() ?? (await storedFolders.readOr(NONE));
  if (isSameMember()) folders.update((known) => known ?? loaded);
  return folders.get() ?? NONE;
}

/**
 * An upload replaces the server's whole list, so that list is fetched shortly before. While this phone slept or had no
 * line, another one may have changed it unheard.
 */
function synchronise(): Promise<void> {
  const own = link.get();
  const isCurrent = () => link.get() === own;

  async function exchange() {
    if (Date.now() - own.fetchedAt > MINUTE_MS && isCurrent()) {
      const answer = await Chat.GetChatFolders();
      if (listIn(answer) === undefined) throw new Error('The answer holds no folders');
      if (isCurrent()) takeFromServer(answer);
      own.fetchedAt = Date.now();
    }
    const edits = [...own.unsent];
    if (edits.length === 0 || !isCurrent()) return;
    await answerOrRepeat(['chat folders'], () => Chat.SetChatFolders({ folders: folders.get() ?? NONE }));
    for (const edit of edits) own.unsent.delete(edit);
  }

  // After a failure the edits wait for the next exchange.
  return own.inTurn(exchange).catch(() => undefined);
}

/** Shows the edit at once, and uploads it in the background. */
export async function editFolders(edit: FolderEdit): Promise<void> {
  const isSameMember = watchAccount();
  await getFolders();
  if (!isSameMember()) return;
  apply(edit(folders.get() ?? NONE));
  link.get().unsent.add(edit);
  void synchronise();
}

export function useChatFolders(): readonly ChatFolder[] {
  useEffect(() => void getFolders().then(synchronise), []);
  useSocketEvent(CHAT_FOLDERS_UPDATED, takeFromServer);
  // The next start takes the server's list, so what a dead line has held up goes out as soon as it is back.
  useSocketEvent(SOCKET_CONNECT, () => void synchronise());
  return useStore(folders) ?? NONE;
}

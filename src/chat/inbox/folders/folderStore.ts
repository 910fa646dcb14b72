import { compact, differenceBy } from 'es-toolkit';
import { useEffect } from 'react';

import { newClientId } from '@/chat/core/newClientId';
import { Chat } from '@/core/api/Chat';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { CHAT_FOLDERS_UPDATED, SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { MINUTE_MS } from '@/lib/durations';
import { ownChanges } from '@/lib/ownChanges';
import { readRecord, unwrapData } from '@/lib/read';
import { useStore } from '@/lib/useStore';

import { type ChatFolder, readFolders } from './ChatFolder';
import { storedFolders } from './storedFolders';

/** The list around an edit, which is what tells its changes from those of another phone. */
interface Edit {
  before: ChatFolder[];
  after: ChatFolder[];
}

function readEdit(json: unknown): Edit {
  const { before, after } = readRecord(json);
  return { before: readFolders(before), after: readFolders(after) };
}

const NONE: ChatFolder[] = [];

const folders = createAccountStore<ChatFolder[] | undefined>(() => undefined);
const link = createAccountStore(() => ({ fetchedAt: 0, newsCount: 0, inTurn: createQueue() }));
/** What the server has not heard of yet, oldest first. */
const unsent = createKeptEntries('chatFolderEdits', readEdit);

function apply(list: unknown) {
  const sound = readFolders(list);
  folders.set(sound);
  // The stored copy only speeds up the next start.
  storedFolders.write(sound).catch(() => undefined);
}

/** The list with the edit in it. One that already holds it stays as it is. */
function withEdit(list: ChatFolder[], { before, after }: Edit): ChatFolder[] {
  const kept = list.flatMap((newest) => {
    const [opened, typed] = [before, after].map((all) => all.find(({ id }) => id === newest.id));
    if (!opened) return newest;
    return typed ? ownChanges({ opened, typed, newest }) : [];
  });
  return [...kept, ...differenceBy(after, [...before, ...list], ({ id }) => id)];
}

const listIn = (body: unknown) => readRecord(unwrapData(unwrapData(body))).folders;

/** The server's list replaces ours, but for the edits that it has not heard of yet. */
function takeFromServer(body: unknown) {
  const list = listIn(body);
  if (Array.isArray(list)) apply(compact(Object.values(unsent.get())).reduce(withEdit, readFolders(list)));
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
    await unsent.load();
    // Some networks let no socket through, and then nothing is heard of another phone.
    const isFresh = SocketUtil.isConnected() && Date.now() - own.fetchedAt < MINUTE_MS;
    if (!isFresh && isCurrent()) {
      const { newsCount } = own;
      const answer = await Chat.GetChatFolders();
      if (listIn(answer) === undefined) throw new Error('The answer holds no folders');
      // What another phone has changed meanwhile came over the socket, and a slow answer may be older.
      if (isCurrent() && own.newsCount === newsCount) takeFromServer(answer);
      own.fetchedAt = Date.now();
    }
    const edits = Object.keys(unsent.get()).filter((id) => unsent.get()[id]);
    if (edits.length === 0 || !isCurrent()) return;
    await answerOrRepeat(['chat folders'], () => Chat.SetChatFolders({ folders: folders.get() ?? NONE }));
    for (const id of edits) unsent.set(id, undefined);
  }

  // After a failure the edits wait for the next exchange.
  return own.inTurn(exchange).catch(() => undefined);
}

/** Shows the edit at once, and uploads it in the background. */
export async function editFolders(edit: (folders: ChatFolder[]) => ChatFolder[]): Promise<void> {
  const isSameMember = watchAccount();
  await getFolders();
  if (!isSameMember()) return;
  const before = folders.get() ?? NONE;
  apply(edit(before));
  unsent.set(newClientId(), { before, after: folders.get() ?? NONE });
  void synchronise();
}

export function useChatFolders(): readonly ChatFolder[] {
  useEffect(() => void getFolders().then(synchronise), []);
  useSocketEvent(CHAT_FOLDERS_UPDATED, (news) => {
    link.get().newsCount += 1;
    takeFromServer(news);
  });
  // While the line was dead, nothing came from another phone, and nothing went out.
  useSocketEvent(SOCKET_CONNECT, () => {
    link.get().fetchedAt = 0;
    void synchronise();
  });
  return useStore(folders) ?? NONE;
}

import { partition } from 'es-toolkit';

import { newestFirst } from '@/chat/direct/newestFirst';
import { readStoredMessage, type StoredMessage } from '@/chat/documents/messageDocs';
import { documents } from '@/platform/documents';
import type { QueryResult, StoredDocument } from '@/platform/documents/Documents';

import { NEWEST, NEWEST_LIMIT } from './messageQueries';

export interface MessageList {
  /** Newest first. */
  messages: StoredMessage[];
  /** Adds the next older page. */
  loadOlder: () => Promise<void>;
  /** Pages back until the message is in the list, and tells whether it is. */
  reach: (id: string) => Promise<boolean>;
}

/** A message that did not change keeps its object, so its bubble is not drawn again. */
export function watchMessageList(
  collection: string,
  onList: (list: MessageList) => void,
  onError: () => void,
) {
  const byId = new Map<string, StoredMessage>();
  let cursor: StoredDocument | undefined;

  function take(found: StoredDocument[]) {
    for (const document of found) byId.set(document.id, readStoredMessage(document));
    onList({ messages: newestFirst([...byId.values()], ({ createdAt }) => createdAt), loadOlder, reach });
  }

  async function loadOlder() {
    if (!cursor) return;
    const page = await documents.query({ ...NEWEST, collection, startAfter: cursor });
    cursor = page.at(-1);
    take(page);
  }

  async function reach(id: string): Promise<boolean> {
    if (byId.has(id) || !cursor) return byId.has(id);
    await loadOlder();
    return reach(id);
  }

  function onResult(result: QueryResult) {
    if (byId.size === 0) cursor = result.documents.at(-1);
    const [removed, present] = partition(result.changes, ({ type }) => type === 'removed');
    // A list that is full also tells so of a message that newer ones have pushed out of it.
    if (result.documents.length < NEWEST_LIMIT) for (const { document } of removed) byId.delete(document.id);
    take(present.map(({ document }) => document));
  }

  return documents.watchQuery({ ...NEWEST, collection }, onResult, onError);
}

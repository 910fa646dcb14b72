import { filterAsync, noop } from 'es-toolkit';

import { readDate } from '@/lib/read';
import { documents } from '@/platform/documents';
import type { DocumentData, DocumentQuery, Kept, StoredDocument } from '@/platform/documents/Documents';

import { readStoredMessage } from './messageDocs';

interface Sent {
  createdAt: Date;
  senderId: string;
  /** Where the summaries lie that it was written into. */
  places: readonly string[];
  /** Those that it was written among. */
  messages: DocumentQuery;
}

/** A message that goes out late would cover in the lists what somebody else has written since. */
export function renewSummary(
  { arrival }: Kept,
  { createdAt, senderId, places, messages }: Sent,
  summaryOf: (newest: StoredDocument) => DocumentData,
): Promise<void> {
  async function renew() {
    const [newest] = await documents.query({
      ...messages,
      orderBy: { field: 'createdAt', direction: 'desc' },
      limit: 1,
    });
    if (!newest) return;
    const message = readStoredMessage(newest);
    const isAnswer = message.senderId !== senderId && Number(message.createdAt) > createdAt.getTime();
    if (!isAnswer || message.isBotMessage || message.isDeleteAll || message.deletedIds.includes(senderId))
      return;
    // Elsewhere the answer was written later, and may have been read.
    const isCovered = async (place: string) => {
      const stored = await documents.get(place);
      return stored !== null && Number(readDate(stored.data.updatedAt) ?? 0) < Number(message.createdAt);
    };
    const covered = await filterAsync([...places], isCovered);
    await documents.commit(covered.map((update) => ({ update, data: summaryOf(newest) })));
  }
  return arrival.then(renew).catch(noop);
}

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { Chat } from '@/core/api/Chat';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createAccountStore } from '@/lib/createAccountStore';
import { DAY_MS } from '@/lib/durations';
import { readNumber } from '@/lib/read';

/** How long a message may take to turn up. */
const KEPT_MS = 7 * DAY_MS;

/** When each was deleted, by client id. */
const discarded = createKeptEntries('chatDiscards', readNumber);
const deletedIds = createAccountStore(() => new Set<string>());

/** What the member deleted while it was on its way. Nothing calls such a message back, so it is deleted when it turns up. */
export const discards = {
  load: discarded.load,

  add(clientId: string) {
    for (const [id, at = 0] of Object.entries(discarded.get()))
      if (at < Date.now() - KEPT_MS) discarded.set(id, undefined);
    discarded.set(clientId, Date.now());
  },

  catches({ id, clientId = '', senderId }: ChatMessage, roomId: string): boolean {
    if (!discarded.get()[clientId] || senderId !== getCurrentUser()?.id) return false;
    const deleted = deletedIds.get();
    if (!deleted.has(id)) {
      deleted.add(id);
      // After a failure it is tried again the next time that the message turns up.
      Chat.DeleteMessage(roomId, id, { type: 'all' }).catch(() => deleted.delete(id));
    }
    return true;
  },
};

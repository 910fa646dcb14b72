import type { ChatMessage } from '@/chat/core/ChatMessage';
import { Chat } from '@/core/api/Chat';

export type Discards = ReturnType<typeof createDiscards>;

/** What the member deleted while it was on its way. Nothing calls such a message back, so it is deleted when it turns up. */
export function createDiscards(roomId: string, meId: string) {
  const clientIds = new Set<string>();
  const deletedIds = new Set<string>();

  return {
    add: (clientId: string) => void clientIds.add(clientId),
    catches({ id, clientId = '', senderId }: ChatMessage): boolean {
      if (senderId !== meId || !clientIds.has(clientId)) return false;
      if (!deletedIds.has(id)) {
        deletedIds.add(id);
        // After a failure it is tried again the next time that the message turns up.
        Chat.DeleteMessage(roomId, id, { type: 'all' }).catch(() => deletedIds.delete(id));
      }
      return true;
    },
  };
}

import { readId, readRecord } from '@/lib/read';

/** Which chat a "CONVERSATION_DELETED" event is about. */
export function deletedRoomId(payload: unknown): string | undefined {
  const { data, conversationId, id } = readRecord(payload);
  return readId(readRecord(data).conversationId ?? conversationId ?? id);
}

/*
 * Fetches the private room with a member and opens it, turning a failure of either step into a
 * toast. An empty, null or undefined id ends it silently, before any request.
 */
import { openRoomOnceKnown } from '@/chat/embed/openRoomOnceKnown';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { fixedStrings } from './fixedStrings';

/**
 * Typed as unknown[] so that includes accepts whatever the error body holds.
 */
const CLOSED_TO_MEMBER: unknown[] = ['USER_UNAVAILABLE', 'CHAT_BLOCKED'];

/**
 * Opens the private chat with a member, or says why it cannot. Never rejects.
 */
export async function openCorvInChat(memberId: string | null | undefined): Promise<void> {
  if (!memberId) return;
  try {
    await openRoomOnceKnown(fetchPrivateRoom(memberId));
  } catch (error) {
    // This runs outside a component, so it takes the texts with getPack and not with the hook.
    const strings = getPack(fixedStrings);
    const isClosed = CLOSED_TO_MEMBER.includes(readFailure(error).body.error);
    toast.show(isClosed ? strings.chatUnavailable : strings.chatFailed, toast.LONG);
  }
}

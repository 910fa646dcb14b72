import { useEffect } from 'react';

import { messageOfEvent } from '@/chat/core/ChatMessage';
import { isRoomOpen } from '@/chat/core/readState';
import { roomStrings } from '@/chat/room/roomStrings';
import { CHAT_MESSAGE, SCHEDULED_MESSAGE_FAILED } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { outbox } from './outbox';

/** Sends on, while a member is in the app, what is on its way to any room. */
export function useOutbox(): void {
  useEffect(() => void outbox.resume(), []);
  useSocketEvent(CHAT_MESSAGE, (payload) => {
    const message = messageOfEvent(payload);
    // An open room first puts it into the place of its copy.
    if (message && !isRoomOpen(message.conversationId)) outbox.noteArrived(message);
  });
  // The service takes it from the list, as if it had gone out.
  useSocketEvent(SCHEDULED_MESSAGE_FAILED, () => {
    const { scheduledTitle, scheduleSendFailed } = getPack(roomStrings);
    toast.show(`${scheduledTitle}: ${scheduleSendFailed}`, toast.LONG);
  });
}

import { useEffect } from 'react';

import { messageOfEvent } from '@/chat/core/ChatMessage';
import { isRoomOpen } from '@/chat/core/readState';
import { resumeDeletions } from '@/chat/room/actions/keptDeletions';
import { resumeMessageReactions } from '@/chat/room/actions/messageChoices';
import { findUnsent, tellUnsent } from '@/chat/room/scheduled/noteWaiting';
import { resumeCancelling } from '@/chat/room/scheduled/scheduling';
import { CHAT_MESSAGE, SCHEDULED_MESSAGE_FAILED, SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';

import { outbox } from './outbox';

/** Sends on, while a member is in the app, what is on its way to any room. */
export function useOutbox(): void {
  useEffect(() => {
    void outbox.resume();
    void resumeDeletions();
    void resumeMessageReactions();
    void resumeCancelling();
  }, []);
  useSocketEvent(CHAT_MESSAGE, (payload) => {
    const message = messageOfEvent(payload);
    // An open room first puts it into the place of its copy.
    if (message && !isRoomOpen(message.conversationId)) outbox.noteArrived(message);
  });
  // The phone may have been off, or without a line.
  useSocketEvent(SOCKET_CONNECT, () => {
    void findUnsent();
    void resumeDeletions();
  });
  useSocketEvent(SCHEDULED_MESSAGE_FAILED, () => void findUnsent().then(() => tellUnsent()));
}

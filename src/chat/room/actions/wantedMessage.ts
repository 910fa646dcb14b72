import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import type { Room } from '@/chat/room/createRoom';
import { timeOf } from '@/chat/room/history/messageList';
import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { jumpTo } from './messageActions';

/** The room comes into view first, with its rows measured and the mark on the message to be seen. */
const SLIDE_IN_MS = 350;

interface Wanted {
  roomId: string;
  message: ChatMessage;
}

/** What the member has picked elsewhere, until its room has shown it. */
const wanted = createAccountStore<Wanted | undefined>(() => undefined);

/** Shows a message of a list, such as the pinned ones, where it stands in its chat. */
export function showInRoom(roomId: string, message: ChatMessage, isGroup = false) {
  wanted.set({ roomId, message });
  navigate(isGroup ? screens.GroupChatMessage : screens.chatMessages, { idRoom: roomId });
}

/** Whoever leaves before it is found, or turns back at the room's lock, would be taken to it at their next visit. */
export const forgetWanted = (roomId: string) =>
  wanted.update((now) => (now?.roomId === roomId ? undefined : now));

export function useWantedMessage(room: Room) {
  const { history, roomId } = room;
  const message = useStore(wanted, (now) => (now?.roomId === roomId ? now.message : undefined));
  const isInFront = useIsFocused();
  const isLoaded = useStore(history.state, ({ messages }) => messages.some(({ id }) => id === message?.id));

  useEffect(() => {
    if (!message || !isInFront) return;
    const show = () => {
      wanted.set(undefined);
      jumpTo(room, message.id);
    };
    if (isLoaded) {
      const timer = setTimeout(show, SLIDE_IN_MS);
      return () => clearTimeout(timer);
    }
    let isOver = false;
    void history
      .loadBackTo(message.id, timeOf(message), () => !isOver)
      .then((isThere) => isOver || isThere || show());
    return () => void (isOver = true);
  }, [room, history, message, isInFront, isLoaded]);
}

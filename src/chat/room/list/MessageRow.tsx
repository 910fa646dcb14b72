/*
 * Draws one message with what depends on its neighbour and on the room: a day chip, the sender,
 * the mark of a jump, the star and whether it was seen. placeAfter compares it with the older
 * message, and the row takes the rest from the room's stores. Bot messages become a notice, others
 * a bubble. SafeRender around it all confines a failure to the one row.
 */
import dayjs from 'dayjs';
import { memo, useEffect } from 'react';

import type { BubbleHandlers } from '@/chat/bubbles/BubbleHandlers';
import { MessageBubble } from '@/chat/bubbles/MessageBubble';
import { SystemNotice } from '@/chat/bubbles/SystemNotice';
import type { MessageTouch } from '@/chat/bubbles/useMessageTouch';
import { botText } from '@/chat/core/botText';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { daysSince } from '@/chat/core/daysSince';
import type { Room } from '@/chat/room/createRoom';
import { timeOf } from '@/chat/room/history/messageList';
import { hasColleagues } from '@/chat/room/history/RoomDetail';
import { roomStrings } from '@/chat/room/roomStrings';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { useToday } from '@/lib/useToday';
import { View } from '@/ui/primitives';

import { SafeRender } from './SafeRender';

interface Props {
  room: Room;
  message: ChatMessage;
  /** The message before it. */
  older: ChatMessage | undefined;
  handlers: BubbleHandlers;
  touch: MessageTouch;
}

const HIGHLIGHT_MS = 1600;

/** How a message stands to the one before it. */
function placeAfter(older: ChatMessage | undefined, message: ChatMessage) {
  // Calendar days count, not hours: 23:59 and 00:01 are two minutes apart and still start a new
  // day. The oldest message held starts one, too.
  const startsDay = !older || !dayjs(older.createdAt).isSame(message.createdAt, 'day');
  // A notice interrupts a run of bubbles, so the sender is named again after a bot message even if
  // both carry the same senderId.
  return {
    startsDay,
    showSender: startsDay || older?.senderId !== message.senderId || older.isBotMessage === true,
  };
}

function DayChip({ time }: { time: string }) {
  const { chatYesterday } = useStrings();
  const { chatToday } = usePack(roomStrings);
  const today = useToday();

  // daysSince serves as an index: 0 picks today, 1 yesterday, and anything else finds no entry and
  // falls through to the written date.
  return (
    <SystemNotice
      text={
        time && ([chatToday, chatYesterday][daysSince(time, today)] ?? localDate(time).format('DD MMM YYYY'))
      }
    />
  );
}

function BotNotice({ room: { meId, history }, message }: Pick<Props, 'room' | 'message'>) {
  const group = useStore(history.state, ({ detail }) => detail?.name);
  return <SystemNotice text={botText(message, { meId, group }, useStrings())} />;
}

/**
 * With memo a row is drawn again only when a prop or one of its own store values changes, so props
 * must keep their identity between renders of the list.
 */
export const MessageRow = memo(function MessageRow({ room, message, older, handlers, touch }: Props) {
  const { startsDay, showSender } = placeAfter(older, message);
  const { meId, isGroup, history, extras, highlightedId } = room;
  const { id, replyTo } = message;
  // A copy that is still being sent or has failed carries a localStatus, and the other side cannot
  // have seen it.
  const isMineAndSaved = message.senderId === meId && !message.localStatus;
  const highlighted = useStore(highlightedId, (current) => current === id);
  // A jump to a message far up takes seconds, and ends where its row is drawn.
  useEffect(() => {
    // Clears the mark only if it is still on this message. If a jump to B follows one to A within
    // 1600 ms, A's timer finds B's id and leaves it alone. The timer is not stopped on unmounting,
    // so a row scrolled away still takes its mark along.
    if (highlighted)
      setTimeout(() => highlightedId.update((current) => (current === id ? null : current)), HIGHLIGHT_MS);
  }, [highlighted, highlightedId, id]);
  const starred = useStore(extras.state, ({ starredIds }) => starredIds.includes(id));
  // Without a peerSeenAt the parsed date is NaN, and no time is less than or equal to that, so the
  // message counts as unseen.
  const seen = useStore(
    history.state,
    ({ peerSeenAt = '' }) => isMineAndSaved && timeOf(message) <= Date.parse(peerSeenAt),
  );
  const namesSenders = useStore(history.state, ({ detail }) => isGroup || hasColleagues(detail, meId));
  // replyTo is a partial copy of the answered message. This looks up the message itself in the
  // history.
  const answered = useStore(history.state, () => replyTo && history.find(replyTo.id));

  return (
    <SafeRender label="message">
      {/* An inverted list turns round whatever lies in a cell, so there is one view in it. */}
      <View>
        {startsDay && <DayChip time={message.createdAt} />}
        {message.isBotMessage ? (
          <BotNotice room={room} message={message} />
        ) : (
          <MessageBubble
            {...{ message, meId, namesSenders, showSender, highlighted, starred, seen, answered }}
            handlers={handlers}
            touch={touch}
          />
        )}
      </View>
    </SafeRender>
  );
});

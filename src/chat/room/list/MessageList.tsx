import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';

import { shapeOf } from '@/chat/bubbles/bubbleRules';
import { SystemNotice } from '@/chat/bubbles/SystemNotice';
import { BRAND } from '@/chat/core/BRAND';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import { useTypers } from '@/chat/core/typing/typers';
import { TypingBubble } from '@/chat/core/typing/TypingBubble';
import { TypingSound } from '@/chat/core/typing/TypingSound';
import type { Room } from '@/chat/room/createRoom';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { invertWheel } from '@/platform/invertWheel';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';

import { bubbleHandlersOf } from './bubbleHandlersOf';
import { MessageRow, placeAfter } from './MessageRow';

/** Within this distance of the newest end, the list follows new messages. */
const FOLLOW_DISTANCE = 80;

const keyOf = ({ id }: ChatMessage) => id;
const typeOf = (message: ChatMessage) => (message.isBotMessage ? 'BOT' : shapeOf(message));

function Typing({ room: { roomId, meId, isGroup } }: { room: Room }) {
  const strings = useStrings();
  const typers = useTypers(roomId, meId);
  return (
    <View style={styles.newestEnd}>
      {typers.length > 0 && (
        <TypingBubble typers={typers} theme={chatTheme} strings={strings} isGroup={isGroup} />
      )}
      <TypingSound playKey={typers.length > 0 ? roomId : undefined} />
    </View>
  );
}

export function MessageList({ room }: { room: Room }) {
  const strings = useStrings();
  const { messages, isLoading, isLoadingOlder } = useStore(room.history.state);
  const [handlers] = useState(() => bubbleHandlersOf(room));
  const [follows, setFollows] = useState(true);
  const list = useRef<FlashListRef<ChatMessage>>(null);
  const isEmpty = messages.length === 0;

  useEffect(
    () =>
      room.scrolls.subscribe((target) => {
        setFollows(target === 'newest');
        if (target === 'newest') list.current?.scrollToOffset({ offset: 0, animated: true });
        else void list.current?.scrollToIndex({ index: target, viewPosition: 0.5, animated: true });
      }),
    [room],
  );

  useEffect(() => (isEmpty ? undefined : invertWheel(list.current?.getScrollableNode())), [isEmpty]);

  if (isEmpty) {
    return (
      <View style={styles.list}>
        <View style={styles.blank}>
          {isLoading ? (
            <ActivityIndicator aria-hidden color={BRAND.red} />
          ) : (
            <SystemNotice text={strings.chatEmpty} />
          )}
        </View>
        <Typing room={room} />
      </View>
    );
  }

  return (
    <View style={styles.list}>
      <FlashList
        ref={list}
        testID="messages"
        inverted
        data={messages}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={({ item, index }) => (
          <MessageRow
            room={room}
            message={item}
            handlers={handlers}
            {...placeAfter(messages[index + 1], item)}
          />
        )}
        // Further up, what the member is reading must stay in place when a message arrives.
        maintainVisibleContentPosition={{ disabled: follows }}
        onScroll={({ nativeEvent }) => setFollows(nativeEvent.contentOffset.y < FOLLOW_DISTANCE)}
        onEndReached={() => void room.history.loadMore()}
        onEndReachedThreshold={0.3}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        ListHeaderComponent={<Typing room={room} />}
        ListFooterComponent={
          isLoadingOlder ? <ActivityIndicator aria-hidden color={BRAND.red} style={styles.older} /> : null
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  blank: { flex: 1, justifyContent: 'center' },
  newestEnd: { paddingBottom: 6 },
  older: { marginVertical: 12 },
});

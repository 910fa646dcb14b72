import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import { useMessageTouch } from '@/chat/bubbles/useMessageTouch';
import { BRAND } from '@/chat/core/BRAND';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import { useTypers } from '@/chat/core/typing/typers';
import { TypingBubble } from '@/chat/core/typing/TypingBubble';
import { TypingSound } from '@/chat/core/typing/TypingSound';
import type { Room } from '@/chat/room/createRoom';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { MovingCell } from '@/platform/MovingCell';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';

import { bubbleHandlersOf } from './bubbleHandlersOf';
import { EmptyRoom } from './EmptyRoom';
import { MessageRow } from './MessageRow';

/** Within this distance of the newest end, the list follows new messages. */
const FOLLOW_DISTANCE = 80;

/** How long rows that a jump has just reached take to be measured. */
const MEASURED_MS = 100;

/**
 * How often messages are drawn ahead while scrolling. Each time costs as much as several messages, and five
 * screens ahead are drawn already. What is about to come into view never waits.
 */
const UPDATE_MS = 200;

const keyOf = ({ id }: ChatMessage) => id;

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

/** Not a FlashList: inverted, that one mismeasures in the browser and goes blank once scrolled. */
export function MessageList({ room }: { room: Room }) {
  const { messages, isLoadingOlder, hasOlderFailed } = useStore(room.history.state);
  const [handlers] = useState(() => bubbleHandlersOf(room));
  const { gesture, touch } = useMessageTouch(handlers);
  const list = useRef<FlatList<ChatMessage>>(null);

  function showMessageAt(index: number) {
    if (index < room.history.state.get().messages.length)
      list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });
  }
  const scrollTo = useEffectEvent((target: number | 'newest') => {
    if (target === 'newest') list.current?.scrollToOffset({ offset: 0, animated: true });
    else showMessageAt(target);
  });

  useEffect(() => room.scrolls.subscribe((target) => scrollTo(target)), [room]);

  if (messages.length === 0) {
    return (
      <View style={styles.list}>
        <View style={styles.blank}>
          <EmptyRoom room={room} />
        </View>
        <Typing room={room} />
      </View>
    );
  }

  function letGo() {
    touch.touched.set(undefined);
    return false;
  }

  return (
    <View onStartShouldSetResponderCapture={letGo} style={styles.list}>
      <GestureDetector gesture={gesture}>
        <FlatList
          ref={list}
          testID="messages"
          inverted
          data={messages}
          keyExtractor={keyOf}
          renderItem={({ item, index }) => (
            <MessageRow
              room={room}
              message={item}
              older={messages[index + 1]}
              handlers={handlers}
              touch={touch}
            />
          )}
          // Further up, what the member is reading must stay in place when a message arrives.
          maintainVisibleContentPosition={{
            minIndexForVisible: 0,
            autoscrollToTopThreshold: FOLLOW_DISTANCE,
          }}
          initialNumToRender={16}
          maxToRenderPerBatch={12}
          windowSize={11}
          updateCellsBatchingPeriod={UPDATE_MS}
          CellRendererComponent={MovingCell}
          removeClippedSubviews
          // Nobody knows yet how tall the messages on the way there are, so it goes near first.
          onScrollToIndexFailed={({ index, averageItemLength }) => {
            list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
            setTimeout(() => showMessageAt(index), MEASURED_MS);
          }}
          onEndReached={() => void room.history.loadMore()}
          onEndReachedThreshold={0.3}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="interactive"
          ListHeaderComponent={<Typing room={room} />}
          ListFooterComponent={
            isLoadingOlder ? (
              <ActivityIndicator aria-hidden color={BRAND.red} style={styles.older} />
            ) : hasOlderFailed ? (
              <ErrorState onRetry={room.history.loadMore} />
            ) : undefined
          }
        />
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  blank: { flex: 1, justifyContent: 'center' },
  newestEnd: { paddingBottom: 6 },
  older: { marginVertical: 12 },
});

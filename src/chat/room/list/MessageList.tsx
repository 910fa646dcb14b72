/*
 * Draws a room's messages from the newest upwards and moves the list on request. The history state
 * supplies the items, and one set of handlers serves both the rows and the gesture around the
 * list. Targets emitted on room.scrolls become calls on the list's ref. Reaching the top loads
 * older messages, with progress or failure shown above them, while typing shows at the newest end.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { GestureDetector } from 'react-native-gesture-handler';

import { useMessageTouch } from '@/chat/bubbles/useMessageTouch';
import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { useTypers } from '@/chat/core/typing/typers';
import { TypingBubble } from '@/chat/core/typing/TypingBubble';
import { TypingSound } from '@/chat/core/typing/TypingSound';
import type { Room } from '@/chat/room/createRoom';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { BottomUpList, type BottomUpScroll } from '@/ui/list/BottomUpList';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';

import { bubbleHandlersOf } from './bubbleHandlersOf';
import { EmptyRoom } from './EmptyRoom';
import { MessageRow } from './MessageRow';

/**
 * How often messages are drawn ahead while scrolling. Each time costs as much as several messages, and five
 * screens ahead are drawn already. What is about to come into view never waits.
 */
const UPDATE_MS = 200;

/**
 * The sound is mounted even when nobody types; its playKey alone turns from undefined to the
 * room's id when the first typer appears.
 */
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
  const { messages, isLoadingOlder, hasOlderFailed } = useStore(room.history.state);
  // Built once per mount, so the memoized rows get the same object at each render and are not
  // drawn again on its account.
  const [handlers] = useState(() => bubbleHandlersOf(room));
  const { gesture, touch } = useMessageTouch(handlers);
  // Stays null while the room has no messages, since the list is not mounted then; hence the
  // optional calls below.
  const list = useRef<BottomUpScroll>(null);

  const scrollTo = useEffectEvent((target: number | 'newest') => {
    if (target === 'newest') list.current?.showNewest();
    else list.current?.show(target);
  });

  // The subscription is returned as the effect's cleanup. It is renewed for another room only,
  // because scrollTo is an effect event and no dependency.
  useEffect(() => room.scrolls.subscribe((target) => scrollTo(target)), [room]);

  // Must stay below the hooks, which have to run in the same order with and without messages.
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

  // Runs in the capture phase, before anything inside the list sees the touch. Answering false
  // leaves the touch to the views within.
  function letGo() {
    touch.touched.set(undefined);
    return false;
  }

  // Items run from newest to oldest, so the message before the one at index 3 is at index 4. The
  // last item has none and gets undefined.
  return (
    <View onStartShouldSetResponderCapture={letGo} style={styles.list}>
      <GestureDetector gesture={gesture}>
        <BottomUpList
          scroll={list}
          testID="messages"
          items={messages}
          renderItem={(item, index) => (
            <MessageRow
              room={room}
              message={item}
              older={messages[index + 1]}
              handlers={handlers}
              touch={touch}
            />
          )}
          updateCellsBatchingPeriod={UPDATE_MS}
          removeClippedSubviews
          onReachTop={() => void room.history.loadMore()}
          reachThreshold={0.3}
          keyboardDismissMode="interactive"
          below={<Typing room={room} />}
          above={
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

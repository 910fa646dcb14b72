/*
 * Lays out one message's line and notes in the shared `touch` when a finger lands on it. `take`
 * records the message and whether it may be swiped before the children see the touch. The movement
 * itself is read from `touch`, so the line whose id matches applies the moving style and mounts
 * the arrow, while the others stay still.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import { useStore } from '@/lib/useStore';
import { direction } from '@/platform/direction';
import { Icon } from '@/ui/icons/Icon';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

import { MAX_DISTANCE, type MessageTouch, REPLY_DISTANCE } from './useMessageTouch';

interface Props {
  message: ChatMessage;
  mine: boolean;
  touch: MessageTouch;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A message's whole line. It gives way to the finger that is on it, and shows an arrow while it is swiped. */
export function TouchedMessage({ message, mine, touch, style, children }: Props) {
  // Compares ids, not objects, so the line stays touched when its message is replaced by a newer
  // copy.
  const isTouched = useStore(touch.touched, (touched) => touched?.id === message.id);

  // Called in the capture phase, for its side effects. It must return false: true would claim the
  // touch and keep it from the buttons and links inside the bubble.
  function take() {
    const isUnsent = message.localStatus !== undefined;
    touch.touched.set(message);
    // Keeps the previous touch's answer beside the new one: an unsent message touched after a sent
    // one gives `now: true, before: false`.
    touch.unsent.update(({ now }) => ({ now: isUnsent, before: now }));
    touch.canSwipe.set(!isUnsent);
    return false;
  }

  return (
    <View testID="bubble" onStartShouldSetResponderCapture={take} style={style}>
      {isTouched && <ReplyArrow offset={touch.offset} />}
      <AnimatedView style={[styles.row, mine && styles.myRow, isTouched && touch.moved]}>
        {children}
      </AnimatedView>
    </View>
  );
}

/**
 * Half of `REPLY_DISTANCE` gives opacity 0.5 and scale 0.75.
 */
function ReplyArrow({ offset }: Pick<MessageTouch, 'offset'>) {
  const revealed = useAnimatedStyle(() => ({
    opacity: Math.min(1, offset.get() / REPLY_DISTANCE),
    transform: [
      { scale: interpolate(offset.get(), [0, REPLY_DISTANCE, MAX_DISTANCE], [0.5, 1, 1.15], 'clamp') },
    ],
  }));
  return (
    <AnimatedView style={[styles.arrow, revealed]}>
      <Icon name="corner-up-left" size={20} color={chatTheme.mute} />
    </AnimatedView>
  );
}

/**
 * `transformOrigin` names physical sides and does not flip as `flex-start` does, so the layout
 * direction is checked by hand.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'flex-start',
    marginHorizontal: 10,
    paddingVertical: 2,
    transformOrigin: direction.isRTL ? 'right' : 'left',
  },
  myRow: { alignItems: 'flex-end', transformOrigin: direction.isRTL ? 'left' : 'right' },
  arrow: {
    position: 'absolute',
    start: 14,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});

import { useState } from 'react';
import {
  useCompetingGestures,
  useLongPressGesture,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import {
  clamp,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { type ChatMessage, kindOf } from '@/chat/core/ChatMessage';
import { createStore } from '@/lib/createStore';
import { hasJustTapped } from '@/lib/lastTap';
import { hapticLongPress, hapticTick } from '@/ui/haptics';
import { TOWARDS_END } from '@/ui/layout/TOWARDS_END';
import { letsPageScroll } from '@/ui/list/letsPageScroll';

import type { BubbleHandlers } from './BubbleHandlers';

export const REPLY_DISTANCE = 56;
export const MAX_DISTANCE = 84;
const RESISTANCE = 0.75;
const LONG_PRESS_MS = 300;
const PRESSED_SCALE = 0.96;
/** Kinds with buttons that are pressed several times in a row. */
const TAPPED_ON = ['POLL', 'AUDIO'];

type Actions = Pick<BubbleHandlers, 'onLongPress' | 'onReply' | 'onDoubleTap'>;

export type MessageTouch = ReturnType<typeof useMessageTouch>['touch'];

/**
 * One swipe, one hold and one double tap for all messages of a list: gestures of its own would cost a message
 * as much as the rest of it. Each `TouchedMessage` says when the finger is on it.
 */
export function useMessageTouch({ onLongPress, onReply, onDoubleTap }: Actions) {
  const [touched] = useState(() => createStore<ChatMessage | undefined>(undefined));
  /** Whether the message had not been sent, at this touch and at the one before. */
  const [unsent] = useState(() => createStore({ now: false, before: false }));
  const canSwipe = useSharedValue(false);
  const offset = useSharedValue(0);
  const scale = useSharedValue(1);

  function held() {
    const message = touched.get();
    if (!message) return;
    hapticLongPress();
    onLongPress(message);
  }

  function swiped() {
    const message = touched.get();
    if (message) onReply(message);
  }

  function doubleTapped() {
    const message = touched.get();
    // It may have gone out at the first tap, which was to send it again.
    if (!message || message.localStatus || unsent.get().before) return;
    // Whoever chooses two answers in a row, or a faster voice, gives no heart. A photo that opens at the first tap gets
    // one all the same.
    if (TAPPED_ON.includes(kindOf(message)) && hasJustTapped()) return;
    hapticTick();
    onDoubleTap(message);
  }

  const pan = usePanGesture(
    letsPageScroll({
      // A second finger may lie on another message, and the reply would go to that one.
      maxPointers: 1,
      activeOffsetX: 14 * TOWARDS_END,
      failOffsetY: [-12, 12] as [number, number],
      onUpdate: ({ translationX }: { translationX: number }) => {
        'worklet';
        if (!canSwipe.get()) return;
        const next = clamp(TOWARDS_END * translationX * RESISTANCE, 0, MAX_DISTANCE);
        if (next >= REPLY_DISTANCE && offset.get() < REPLY_DISTANCE) scheduleOnRN(hapticTick);
        offset.set(next);
      },
      onDeactivate: ({ canceled }: { canceled: boolean }) => {
        'worklet';
        if (!canceled && offset.get() >= REPLY_DISTANCE) scheduleOnRN(swiped);
        offset.set(withSpring(0, { damping: 18, stiffness: 220, mass: 1 }));
      },
    }),
  );
  const longPress = useLongPressGesture(
    letsPageScroll({
      minDuration: LONG_PRESS_MS,
      maxDistance: 10,
      onBegin: () => {
        'worklet';
        // The message that was touched before lets go at once. Which one this touch is on is not known yet.
        canSwipe.set(false);
        offset.set(0);
        scale.set(1);
        scale.set(withDelay(110, withTiming(PRESSED_SCALE, { duration: 190 })));
      },
      onActivate: () => {
        'worklet';
        scale.set(withSpring(1, { damping: 12, stiffness: 320, mass: 1 }));
        scheduleOnRN(held);
      },
      onFinalize: () => {
        'worklet';
        scale.set(withTiming(1, { duration: 120 }));
      },
    }),
  );
  const doubleTap = useTapGesture(
    letsPageScroll({
      testID: 'heart',
      numberOfTaps: 2,
      maxDelay: 260,
      maxDistance: 24,
      onActivate: () => {
        'worklet';
        scheduleOnRN(doubleTapped);
      },
    }),
  );

  const moved = useAnimatedStyle(() => ({
    transform:
      offset.get() === 0 && scale.get() === 1
        ? []
        : [{ translateX: TOWARDS_END * offset.get() }, { scale: scale.get() }],
  }));

  return {
    gesture: useCompetingGestures(pan, longPress, doubleTap),
    touch: { touched, canSwipe, unsent, offset, moved },
  };
}

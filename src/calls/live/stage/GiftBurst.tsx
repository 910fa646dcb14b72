/*
 * Shows one gift event large over the picture and then reports it as done. A single progress value
 * carries the whole course: a spring takes it from 0 to 1, it rests there, and a timing takes it
 * on to 2. The style reads opacity and scale from that value, and onDone gets the event's id after
 * the last step.
 */
import { useEffect } from 'react';
import {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AnimatedView, StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { LiveGiftEvent } from './createLiveTalk';

/**
 * Damping of 16 is well under the critical 2 * √230, about 30, so the gift shoots a little past
 * its size before it settles.
 */
const SPRING = { stiffness: 230, damping: 16, mass: 1 };
/**
 * Counted from the moment the spring has come to rest, not from when the gift appears.
 */
const HOLD_MS = 1600;
const LEAVE_MS = 350;

interface Props {
  event: LiveGiftEvent;
  onDone: (id: number) => void;
}

/** A gift, large over the picture for a moment. Key it by the event. */
export function GiftBurst({ event, onDone }: Props) {
  const { id, emoji, from, name, quantity } = event;
  const progress = useSharedValue(0);

  useEffect(() => {
    progress.set(
      withSequence(
        withSpring(1, SPRING),
        withDelay(
          HOLD_MS,
          withTiming(2, { duration: LEAVE_MS }, () => scheduleOnRN(onDone, id)),
        ),
      ),
    );
  }, [progress, onDone, id]);

  // The stretch from 1 to 2 is the leaving: at 1.5 the gift is half faded and at scale 1.15. The
  // spring's overshoot reads from the same stretch, so 1.1 gives opacity 0.9 and scale 1.03.
  const bursting = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.3, 1, 2], [0, 1, 1, 0]),
    transform: [{ scale: interpolate(progress.get(), [0, 1, 2], [0.3, 1, 1.3]) }],
  }));
  return (
    <AnimatedView role="status" style={[styles.burst, bursting]}>
      <Text numberOfLines={1} style={styles.emoji}>
        {emoji}
      </Text>
      <Text numberOfLines={1} style={styles.label}>
        {`@${from.username} · ${name}${quantity > 1 ? ` ×${quantity}` : ''}`}
      </Text>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  burst: {
    position: 'absolute',
    top: '30%',
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  emoji: { fontSize: 110, lineHeight: 140 },
  label: {
    maxWidth: '80%',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    overflow: 'hidden',
    fontFamily: fonts.PoppinsBold,
    fontSize: 14,
    textTransform: 'uppercase',
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});

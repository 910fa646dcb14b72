/*
 * Runs the landing entrance on three shared values, which start at 0 and are set going by one
 * effect after mount. The returned animated styles turn them into scale, opacity and shift.
 */
import { useEffect } from 'react';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { brandCurve } from '@/ui/motion/brandCurve';

const POP = Easing.bezier(0.22, 0.61, 0.36, 1.4);
const CARD_RISE = 80;

const ease = (target: number, duration: number) => withTiming(target, { duration, easing: brandCurve });

/** The logo pops and breathes once, the invitation fades in, and the card slides up. */
export function useLandingAnimation() {
  const logoScale = useSharedValue(0);
  const invitation = useSharedValue(0);
  const card = useSharedValue(0);

  // Shared values keep their identity between renders, so this runs once a mount. The logo's steps
  // last 280 + 320 + 640 + 640 = 1880 ms; the second goes from 1 to 1 and is a pause.
  useEffect(() => {
    logoScale.set(
      withSequence(
        withTiming(1, { duration: 280, easing: POP }),
        ease(1, 320),
        ease(1.04, 640),
        ease(1, 640),
      ),
    );
    invitation.set(withDelay(880, ease(1, 240)));
    // One value drives both fade and rise: at 0.25 the card is a quarter opaque and still 60 below
    // its place.
    card.set(withDelay(1300, ease(1, 360)));
  }, [logoScale, invitation, card]);

  return {
    logo: useAnimatedStyle(() => ({ transform: [{ scale: logoScale.get() }] })),
    invitation: useAnimatedStyle(() => ({ opacity: invitation.get() })),
    card: useAnimatedStyle(() => ({
      opacity: card.get(),
      transform: [{ translateY: (1 - card.get()) * CARD_RISE }],
    })),
  };
}

/*
 * Fades and scales the logo in, holds it, lets it shrink slightly, and then reports the end once.
 * The report comes from a timer of its own and not from the animation, so it also comes when
 * reduced motion leaves the logo still.
 */
import { useEffect, useEffectEvent } from 'react';
import { css, cubicBezier, useReducedMotion } from 'react-native-reanimated';

import { AppLogo } from '@/ui/marks/AppLogo';
import { BRAND_BEZIER } from '@/ui/motion/BRAND_BEZIER';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const ENTER_MS = 520;
const HOLD_MS = 1330;
const SETTLE_MS = 175;
const MOTION_MS = ENTER_MS + HOLD_MS + SETTLE_MS;
const FINISH_MS = 2200;

/**
 * Keyframe offsets are fractions of the whole 2025 ms: the entrance ends at 520 / 2025, about
 * 0.26, and the settling starts at 1 - 175 / 2025, about 0.91.
 */
const MOTION = {
  animationName: css.keyframes({
    from: { opacity: 0, transform: [{ scale: 0.85 }] },
    [ENTER_MS / MOTION_MS]: { opacity: 1, transform: [{ scale: 1 }] },
    [1 - SETTLE_MS / MOTION_MS]: { opacity: 1, transform: [{ scale: 1 }] },
    to: { opacity: 1, transform: [{ scale: 0.985 }] },
  }),
  animationDuration: MOTION_MS,
  animationFillMode: 'forwards',
  animationTimingFunction: cubicBezier(...BRAND_BEZIER),
} as const;

export function LogoAnimation({ onFinish }: { onFinish?: () => void }) {
  const isStill = useReducedMotion();
  // Calls the latest onFinish, so a new callback from the parent doesn't restart the timer.
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    const timer = setTimeout(() => finish(), FINISH_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen}>
      <AnimatedView style={!isStill && MOTION}>
        <AppLogo size={180} />
      </AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.bg },
});

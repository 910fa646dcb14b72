/*
 * Slides an error message up into view, lets it stay for a while, slides it out and then tells the
 * parent through `onHidden`. One shared value between 0 and 1 drives both the opacity and the
 * offset, and a timer as long as the whole animation reports its end.
 */
import { useEffect } from 'react';
import {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '@/ui/icons/Icon';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { AnimatedView, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

const SLIDE_MS = 300;
const STAY_MS = 2000;
const SLIDE_DISTANCE = 100;

interface Props {
  /** Each new record slides in anew. */
  banner: { message: string };
  onHidden: () => void;
}

export function ErrorBanner({ banner, onHidden }: Props) {
  const bottom = useBottomTabBarClearance() + 12;
  const shown = useSharedValue(0);
  // At 0 the banner is transparent and 100 below its place, at 0.5 half visible and 50 below, at 1
  // fully there.
  const slide = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: (1 - shown.get()) * SLIDE_DISTANCE }],
  }));

  useEffect(() => {
    shown.set(
      withSequence(
        withTiming(1, { duration: SLIDE_MS }),
        withDelay(STAY_MS, withTiming(0, { duration: SLIDE_MS })),
      ),
    );
    // 300 in, 2000 at rest and 300 out make 2600 ms. The cleanup stops the old timer when a new
    // banner comes, which would otherwise be hidden too early. Since `onHidden` is a dependency,
    // the parent should pass a stable function: a new one restarts both the animation and the
    // timer.
    const timer = setTimeout(onHidden, STAY_MS + 2 * SLIDE_MS);
    return () => clearTimeout(timer);
  }, [banner, onHidden, shown]);

  return (
    <AnimatedView role="alert" style={[styles.banner, { bottom }, slide]}>
      <Icon name="alert-circle" size={20} color={P.onRed} />
      <Typography variant="strong" color="onRed" style={styles.text}>
        {banner.message}
      </Typography>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    start: 16,
    end: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderRadius: 14,
    backgroundColor: P.red,
    pointerEvents: 'none',
  },
  text: { flex: 1 },
});

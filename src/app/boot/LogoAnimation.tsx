import { useEffect, useEffectEvent } from 'react';
import {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { AppLogo } from '@/ui/marks/AppLogo';
import { brandCurve } from '@/ui/motion/brandCurve';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const ENTER_MS = 520;
const HOLD_MS = 1330;
const SETTLE_MS = 175;
const FINISH_MS = 2200;

export function LogoAnimation({ onFinish }: { onFinish?: () => void }) {
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.85);
  const motion = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: scale.get() }] }));
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    opacity.set(withTiming(1, { duration: ENTER_MS, easing: brandCurve }));
    scale.set(
      withSequence(
        withTiming(1, { duration: ENTER_MS, easing: brandCurve }),
        withDelay(HOLD_MS, withTiming(0.985, { duration: SETTLE_MS, easing: brandCurve })),
      ),
    );

    const timer = setTimeout(() => finish(), FINISH_MS);
    return () => clearTimeout(timer);
  }, [opacity, scale]);

  return (
    <View style={styles.screen}>
      <AnimatedView style={motion}>
        <AppLogo size={180} />
      </AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.bg },
});

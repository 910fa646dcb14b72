import { noop } from 'es-toolkit';
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useStrings } from '@/i18n/useStrings';
import { AppLogo } from '@/ui/marks/AppLogo';
import { AnimatedView, Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

const PULSE_SCALE = 1.05;
const PULSE_STEP_MS = 550;

/** Covers the whole screen for as long as it is mounted. The member cannot close it. */
export function Loader() {
  const strings = useStrings();
  const scale = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  useEffect(() => {
    const step = { duration: PULSE_STEP_MS, easing: Easing.bezier(...t.brandMotion.bezier) };
    scale.set(withRepeat(withSequence(withTiming(PULSE_SCALE, step), withTiming(1, step)), -1));
    return () => cancelAnimation(scale);
  }, [scale]);

  return (
    <Modal transparent animationType="fade" onRequestClose={noop}>
      <View accessible role="progressbar" aria-label={strings.loading} style={styles.cover}>
        <AnimatedView style={pulse}>
          <AppLogo size={140} />
        </AnimatedView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.bg },
});

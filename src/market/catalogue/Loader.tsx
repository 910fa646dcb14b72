/*
 * Covers the screen with a modal in which the logo swells and shrinks in a loop. The loop's value
 * drives the scale through an animated style, and unmounting the component is what takes the cover
 * away.
 */
import { noop } from 'es-toolkit';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useStrings } from '@/i18n/useStrings';
import { AppLogo } from '@/ui/marks/AppLogo';
import { brandCurveFn } from '@/ui/motion/brandCurve';
import { bob, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const PULSE_SCALE = 1.05;
const PULSE_STEP_MS = 550;
/**
 * Built once at module level, so each render hands useLoop the same value.
 */
const PULSE = bob(PULSE_STEP_MS, brandCurveFn);

/** Covers the whole screen for as long as it is mounted. The member cannot close it. */
export function Loader() {
  const strings = useStrings();
  const swell = useLoop(PULSE);
  // Maps the loop's 0 to 1 onto the scale 1 to 1.05, so halfway, at 0.5, the logo is at 1.025.
  const pulse = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(swell.get(), [0, 1], [1, PULSE_SCALE]) }],
  }));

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

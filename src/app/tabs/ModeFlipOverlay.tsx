/*
 * Registers the performer that carries out a mode flip: fade a full-screen cover in, run the
 * action behind it, fade out and unmount. The opacity lives in a shared value, and `isShown` only
 * decides whether the cover is mounted. Animation callbacks run on the UI thread, so they reach
 * React state and the action through `scheduleOnRN`.
 */
import { useEffect, useState } from 'react';
import {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { registerFlipPerformer } from '@/navigation/flipMode';
import { AnimatedView, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const FADE_MS = 150;

/** The cover behind which `flipMode` rebuilds the tabs. */
export function ModeFlipOverlay() {
  const [isShown, setIsShown] = useState(false);
  const opacity = useSharedValue(0);

  useEffect(() => {
    function uncover() {
      opacity.set(
        withTiming(0, { duration: FADE_MS, easing: Easing.in(Easing.quad) }, (finished) => {
          // A fade-out cut off by a new flip ends with `finished` false, and the cover stays
          // mounted for that flip.
          if (finished) scheduleOnRN(setIsShown, false);
        }),
      );
    }

    return registerFlipPerformer((action) => {
      // A newer flip cuts this one's fade short and takes over the cover; the action still runs, and first.
      function onFadeEnd(finished?: boolean) {
        try {
          // An action that throws is logged, so the cover still lifts.
          action();
        } catch (error) {
          console.error(error);
        }
        if (finished) uncover();
      }

      setIsShown(true);
      opacity.set(
        withTiming(1, { duration: FADE_MS, easing: Easing.out(Easing.quad) }, (finished) =>
          scheduleOnRN(onFadeEnd, finished),
        ),
      );
    });
  }, [opacity]);

  return isShown ? <Cover opacity={opacity} /> : null;
}

function Cover({ opacity }: { opacity: SharedValue<number> }) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <AnimatedView testID="mode-flip-cover" style={[StyleSheet.absoluteFill, styles.cover, fade]} />;
}

const styles = StyleSheet.create({ cover: { zIndex: 99999, elevation: 99999, backgroundColor: P.bg } });

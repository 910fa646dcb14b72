import { useEffect, type ReactNode } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { setIsStoryPlaying } from '@/core/store/slices/appActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { AnimatedView, Modal, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A swipe counts when it starts this near the top. */
const SWIPE_AREA = 250;
const CLOSING_DISTANCE = 80;

/** A link or a push can open a story over another. */
let layers = 0;

/** A dark, full-screen layer for stories. The feed's videos wait under it. A downward swipe or the back button closes it. */
export function SwipeAwayModal({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const dispatch = useAppDispatch();
  const drop = useSharedValue(0);

  useEffect(() => {
    layers += 1;
    dispatch(setIsStoryPlaying(true));
    return () => {
      layers -= 1;
      dispatch(setIsStoryPlaying(layers > 0));
    };
  }, [dispatch]);

  const swipe = usePanGesture({
    maxPointers: 1,
    activeOffsetY: 12,
    hitSlop: { top: 0, height: SWIPE_AREA },
    onUpdate: ({ translationY }) => {
      'worklet';
      drop.set(Math.max(0, translationY));
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      if (!canceled && drop.get() > CLOSING_DISTANCE) scheduleOnRN(onClose);
      else drop.set(withSpring(0));
    },
  });
  const following = useAnimatedStyle(() => ({ transform: [{ translateY: drop.get() }] }));

  return (
    <Modal transparent animationType="fade" onRequestClose={onClose}>
      <GestureDetector gesture={swipe}>
        <AnimatedView style={[styles.layer, following]}>{children}</AnimatedView>
      </GestureDetector>
    </Modal>
  );
}

const styles = StyleSheet.create({ layer: { flex: 1, backgroundColor: P.black } });

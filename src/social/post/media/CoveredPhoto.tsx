import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

import { SensitiveCover } from '@/social/post/sensitive/SensitiveCover';
import { TOWARDS_END } from '@/ui/layout/TOWARDS_END';
import { StyleSheet, View } from '@/ui/primitives';

const SWIPE_DISTANCE = 60;

interface Props {
  uri: string;
  onReveal: () => void;
  /** 1 for the next photo, -1 for the one before. */
  onSwipe: (step: number) => void;
}

/** A sensitive page of the viewer, which can be swiped past without uncovering it. */
export function CoveredPhoto({ uri, onReveal, onSwipe }: Props) {
  const swipe = usePanGesture({
    maxPointers: 1,
    activeOffsetX: [-12, 12],
    onDeactivate: ({ translationX, canceled }) => {
      'worklet';
      if (canceled || Math.abs(translationX) < SWIPE_DISTANCE) return;
      scheduleOnRN(onSwipe, -TOWARDS_END * Math.sign(translationX));
    },
  });

  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.fill}>
        <SensitiveCover preview={uri} onReveal={onReveal} style={styles.fill} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});

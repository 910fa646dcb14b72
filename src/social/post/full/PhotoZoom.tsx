/*
 * Moves a photo in a modal between its measured place and the full window. One shared value,
 * progress, is 0 at the photo's place and 1 at full size, and the backdrop's opacity and the
 * photo's size and offset all follow from it. Mounting starts the growth. Closing runs it back to
 * 0, and only then is the parent told, so that it can unmount the modal.
 */
import { useEffect } from 'react';
import { useWindowDimensions, type LayoutRectangle } from 'react-native';
import { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { postStrings } from '@/social/post/postStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { AnimatedView, Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * Used in both directions, so opening and closing take equally long.
 */
const TRANSITION = { duration: 250 };

export interface ZoomedPhoto {
  url: string;
  /** Where the photo lies on the screen. */
  frame: LayoutRectangle;
}

/** Grows a photo from its place to the whole screen, and puts it back. */
export function PhotoZoom({ url, frame, onClosed }: ZoomedPhoto & { onClosed: () => void }) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const progress = useSharedValue(0);

  // The shared value stays the same object across renders, so the growth starts once for each
  // mount.
  useEffect(() => progress.set(withTiming(1, TRANSITION)), [progress]);

  // Serves the button and the system's close request. Called while the photo is still growing, it
  // turns back from the size reached so far.
  function close() {
    progress.set(
      withTiming(0, TRANSITION, (isFinished) => {
        // This callback runs on the UI thread, so onClosed has to be scheduled on the React Native
        // side. An animation replaced by another, as after a second press on close, ends with
        // isFinished false and does not report.
        if (isFinished) scheduleOnRN(onClosed);
      }),
    );
  }

  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  // Measured from the centre, which is the same in either writing direction.
  const grow = useAnimatedStyle(() => {
    // Halfway through, a width going from 100 to 400 is 250.
    const between = (from: number, to: number) => interpolate(progress.get(), [0, 1], [from, to]);
    // The stage centres the photo, so each offset is the distance between the photo's centre and
    // the window's, and it ends at 0. A photo 100 wide at x 20 in a window 400 wide starts at 20 +
    // (100 - 400) / 2 = -130: its centre is at 70 and the window's at 200.
    return {
      width: between(frame.width, width),
      height: between(frame.height, height),
      transform: [
        { translateX: between(frame.x + (frame.width - width) / 2, 0) },
        { translateY: between(frame.y + (frame.height - height) / 2, 0) },
      ],
    };
  });

  return (
    <Modal transparent aria-label={strings.viewFullImage} onRequestClose={close}>
      <AnimatedView style={[StyleSheet.absoluteFill, styles.backdrop, fade]} />
      <View style={styles.stage}>
        <AnimatedView style={grow}>
          <UIImage source={{ uri: url }} contentFit="contain" style={styles.photo} />
        </AnimatedView>
      </View>
      <IconButton
        icon="x"
        label={common.close}
        variant="overMedia"
        onPress={close}
        style={[styles.close, { top: top + 10 }]}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: P.black },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  photo: { flex: 1, backgroundColor: 'transparent' },
  close: { position: 'absolute', end: 12 },
});

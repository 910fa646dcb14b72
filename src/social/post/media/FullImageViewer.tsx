/*
 * Shows photos one at a time in a modal, with a close button, a counter and a row of actions above
 * them. `FullImageViewer` decides whether there is anything to open, and `OpenViewer` holds the
 * state of one opening. A photo still hidden as sensitive goes to `CoveredPhoto` and any other to
 * `ZoomableImage`. Swipes on either come back through `turn`, which picks the next photo.
 */
import { clamp } from 'es-toolkit';
import { useState } from 'react';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { ZoomableImage } from '@/media/viewer/ZoomableImage';
import type { PostFile } from '@/social/post/PostFile';
import { useSensitiveHidden } from '@/social/post/sensitive/useSensitiveHidden';
import { IconButton } from '@/ui/buttons/IconButton';
import { AnimatedView, Modal, StatusBar, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CoveredPhoto } from './CoveredPhoto';
import { ViewerActionRow, type ViewerActions } from './ViewerActionRow';

interface Props extends ViewerActions {
  photos: readonly Pick<PostFile, 'url' | 'sensitive'>[];
  /** The photo to open at. The viewer is closed without one. */
  index: number | undefined;
  onClose: () => void;
}

/** The photos of a post over the whole screen, with its actions. */
export function FullImageViewer({ index, ...props }: Props) {
  if (index === undefined || props.photos.length === 0) return null;
  // `chosen` takes `index` only on mount, so the key is what makes a different `index` move an
  // open viewer.
  return <OpenViewer key={index} {...props} index={index} />;
}

function OpenViewer({ photos, index, onClose, ...actions }: Props & { index: number }) {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  const [chosen, setChosen] = useState(index);
  const [hasControls, setHasControls] = useState(true);
  // Also handed to `ZoomableImage`. As a shared value it can change the shade behind the photo
  // without a render here.
  const backdrop = useSharedValue(1);
  const dim = useAnimatedStyle(() => ({ opacity: backdrop.get() }));

  const last = photos.length - 1;
  // Photos can go away while the viewer is open, so the place is capped on each render: with
  // `chosen` at 4 and three photos left, it is 2.
  const place = Math.min(chosen, last);
  const { url = '', sensitive } = photos[place] ?? {};
  const [isHidden, reveal] = useSensitiveHidden(sensitive, url);

  // Steps from the capped `place`, since a step back from a stale `chosen` could land on the same
  // photo again. At either end the clamp keeps the photo, but the controls and the full backdrop
  // still return, whatever the last photo left them at.
  function turn(step: number) {
    setChosen(clamp(place + step, 0, last));
    setHasControls(true);
    backdrop.set(1);
  }

  return (
    <Modal transparent animationType="fade" aria-label={strings.viewPicture} onRequestClose={onClose}>
      <StatusBar barStyle="light-content" />
      <AnimatedView style={[StyleSheet.absoluteFill, styles.backdrop, dim]} />
      {isHidden ? (
        <CoveredPhoto uri={url} onReveal={reveal} onSwipe={turn} />
      ) : (
        <ZoomableImage
          key={place}
          uri={url}
          backdrop={backdrop}
          hasPrev={place > 0}
          hasNext={place < last}
          onTap={() => setHasControls(!hasControls)}
          onSwipe={turn}
          onDismiss={onClose}
        />
      )}
      {hasControls && (
        <View style={[styles.controls, { paddingTop: insets.top + 10 }]}>
          <View style={styles.top}>
            <IconButton
              icon="x"
              label={strings.close}
              variant="overMedia"
              onPress={onClose}
              style={styles.close}
            />
            {last > 0 && (
              <Typography
                variant="mono"
                color="white"
                style={styles.counter}
              >{`${place + 1} / ${photos.length}`}</Typography>
            )}
          </View>
          <ViewerActionRow {...actions} onClose={onClose} />
        </View>
      )}
    </Modal>
  );
}

/**
 * `box-none` lets touches between the buttons through to the photo, which needs them for taps and
 * swipes. The counter is fixed to `ltr` so that `1 / 3` keeps its order in right-to-left
 * languages.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: P.black },
  controls: { position: 'absolute', inset: 0, justifyContent: 'space-between', pointerEvents: 'box-none' },
  top: { height: 44, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  close: { position: 'absolute', start: 16 },
  counter: { writingDirection: 'ltr' },
});

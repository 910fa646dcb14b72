/*
 * Shows one picture or video of a chat over the whole window, on a black backdrop. The overlay
 * supplies the progress that drives the zoom, and the stage takes the window's size, so it follows
 * a rotation. A pressable layer fills the stage to close the viewer; a picture lies inside that
 * layer, while a video lies above it and keeps its own touches for the controls.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { Overlay, type OverlayProps } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { ActivityIndicator, Pressable, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props extends OverlayProps {
  uri: string;
  isVideo: boolean;
  /**
   * Not used here by name: it passes on to `Overlay` with the other overlay props.
   */
  label: string;
}

function Video({ uri }: { uri: string }) {
  // Starts true, so the spinner shows from the first frame until the player reports back.
  const [isLoading, setLoading] = useState(true);
  // Serves failure as well as success, or the spinner would turn forever over a video that cannot
  // load.
  const settle = () => setLoading(false);
  return (
    <>
      <VideoPlayer
        uri={uri}
        contentFit="contain"
        controls
        loop
        onLoad={settle}
        onError={settle}
        style={styles.video}
      />
      {isLoading && <ActivityIndicator aria-hidden size="large" color={P.white} style={styles.spinner} />}
    </>
  );
}

export function AttachmentViewer({ uri, isVideo, ...overlay }: Props) {
  const strings = useStrings();
  const { width, height } = useWindowDimensions();
  // Added to the close button's offset, which keeps it below a notch or the status bar.
  const { top } = useSafeAreaInsets();
  return (
    <Overlay {...overlay} timing={ZOOM_TIMING} align="center" backdropColor={P.black}>
      {(progress) => (
        <Zoom progress={progress} style={[styles.stage, { width, height }]}>
          <Pressable role="none" accessible={false} onPress={overlay.onClose} style={StyleSheet.absoluteFill}>
            {!isVideo && <UIImage source={{ uri }} contentFit="contain" style={styles.picture} />}
          </Pressable>
          {isVideo && <Video uri={uri} />}
          <IconButton
            icon="x"
            label={strings.close}
            variant="overMedia"
            onPress={overlay.onClose}
            style={[styles.close, { top: top + 12 }]}
          />
        </Zoom>
      )}
    </Overlay>
  );
}

/**
 * The video takes three quarters of the height, and the strips above and below it still close the
 * viewer when pressed. The spinner is absolute, so it lies over the video without shifting it.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 1, backgroundColor: 'transparent' },
  video: { width: '100%', height: '75%' },
  spinner: { position: 'absolute' },
  close: { position: 'absolute', end: 16 },
});

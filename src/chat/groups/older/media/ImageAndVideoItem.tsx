/*
 * Draws one square of a media grid and, once it is pressed, the same picture or film over the
 * whole window. The square holds the id of the item it has opened, and the large view is visible
 * while that id equals the id of the item now given. Closing clears it. A film in the large view
 * is sized from its still picture, which is read apart from the player.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useVideoStill } from '@/components/video/useVideoStill';
import { VideoStill } from '@/components/video/VideoStill';
import { useStrings } from '@/i18n/useStrings';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { Overlay } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { ActivityIndicator, Pressable, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { MediaItem } from './fetchMediaRoom';

const MARGIN = 5;

interface Props {
  item: MediaItem;
  isVideo: boolean;
}

/** A square of the grid that opens large. */
export function ImageAndVideoItem({ item: { id, url }, isVideo }: Props) {
  const strings = useStrings();
  // A third of the window less 15: in a window 390 wide, 390 / 3 - 15 = 115 to a side. `MARGIN`
  // then adds 5 around it.
  const size = useWindowDimensions().width / 3 - 15;
  // By id, because a recycled cell is given another picture.
  const [openId, setOpenId] = useState<string>();

  return (
    <>
      <Touchable
        accessibilityLabel={isVideo ? strings.chatVideo : strings.chatPhoto}
        onPress={() => setOpenId(id)}
        style={[styles.cell, { width: size, height: size }]}
      >
        {isVideo ? (
          <VideoStill uri={url} style={styles.fill} />
        ) : (
          <UIImage source={{ uri: url }} standIn="picture" style={styles.fill} />
        )}
      </Touchable>
      <LargeView visible={openId === id} url={url} isVideo={isVideo} onClose={() => setOpenId(undefined)} />
    </>
  );
}

interface LargeProps {
  visible: boolean;
  url: string;
  isVideo: boolean;
  onClose: () => void;
}

/**
 * The order of the children matters: the pressable that closes the view comes first and so lies
 * under the media, and the close button comes last and so lies over it. Both lead to the same
 * `onClose`.
 */
function LargeView({ visible, url, isVideo, onClose }: LargeProps) {
  const strings = useStrings();
  const { width, height } = useWindowDimensions();
  // The window includes the strip under the status bar or notch, so the close button is moved down
  // by that inset and 8 more.
  const { top } = useSafeAreaInsets();

  return (
    <Overlay
      visible={visible}
      align="center"
      timing={ZOOM_TIMING}
      label={strings.mediaViewer}
      backdropColor={P.black}
      onClose={onClose}
    >
      {(progress) => (
        <Zoom progress={progress}>
          <View style={[styles.large, { width, height }]}>
            {/* Beside what is shown, as on the backdrop. */}
            <Pressable role="none" accessible={false} onPress={onClose} style={StyleSheet.absoluteFill} />
            {isVideo ? (
              <LargeVideo url={url} />
            ) : (
              <UIImage source={{ uri: url }} contentFit="contain" style={StyleSheet.absoluteFill} />
            )}
            <IconButton
              icon="x"
              variant="overMedia"
              label={strings.close}
              onPress={onClose}
              style={[styles.close, { top: top + 8 }]}
            />
          </View>
        </Zoom>
      )}
    </Overlay>
  );
}

/** It covers no more than its own shape, so that a tap beside it closes the view. */
function LargeVideo({ url }: { url: string }) {
  const { width, height } = useWindowDimensions();
  // Turns true on the player's first load and is not set back, so the spinner does not return when
  // the film loops.
  const [isLoaded, setLoaded] = useState(false);
  const still = useVideoStill(url).data;
  // Undefined until the still is known; the player fills the view for that time. Afterwards the
  // width is the smaller of the window's width and height * ratio, so neither side runs over. For
  // a ratio of 0.5625 in a 390 by 844 window, 844 * 0.5625 = 474.75 is too wide, so the width is
  // 390 and the height about 693.
  const ratio = still && still.width / still.height;

  return (
    <>
      <VideoPlayer
        muted
        loop
        uri={url}
        contentFit="contain"
        onLoad={() => setLoaded(true)}
        style={
          ratio ? { width: Math.min(width, height * ratio), aspectRatio: ratio } : StyleSheet.absoluteFill
        }
      />
      {!isLoaded && <ActivityIndicator size="large" color={P.red} style={StyleSheet.absoluteFill} />}
    </>
  );
}

const styles = StyleSheet.create({
  cell: { margin: MARGIN, borderRadius: 10, overflow: 'hidden' },
  fill: { flex: 1 },
  large: { alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', end: 12 },
});

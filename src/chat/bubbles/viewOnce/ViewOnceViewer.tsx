/*
 * Shows one view-once photo or video over the whole screen and tells the caller, on closing,
 * whether it really appeared. The first video frame or the loaded image sets a flag, and both ways
 * of closing hand that flag to onClose. The caller relies on it to decide whether the media may be
 * dropped, so an early or failed viewing has to report false.
 */
import { useRef } from 'react';

import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { kindOf } from '@/chat/core/ChatMessage';
import { isWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { CachedImage } from '@/ui/images/CachedImage';
import { Modal, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * What the service gives out for one message. kindOf tells from the mediaType whether it is drawn
 * as a video; whatever else it is gets drawn as an image.
 */
export interface ViewOnceMedia {
  file: string;
  mediaType?: string;
}

interface Props {
  media: ViewOnceMedia;
  /**
   * Gets false if nothing was drawn, so that the media can be kept for another try.
   */
  onClose: (wasSeen: boolean) => void;
}

export function ViewOnceViewer({ media, onClose }: Props) {
  const common = useStrings();
  const { viewOnceHint } = usePack(bubbleStrings);
  const uri = media.file;
  // A ref, as nothing on the screen depends on it: noting it draws nothing anew, and close reads
  // the value of the moment in which it is called.
  const wasSeen = useRef(false);
  const noteSeen = () => void (wasSeen.current = true);
  const close = () => onClose(wasSeen.current);

  // With an address that is not a web one no media is mounted, so nothing can note it as seen and
  // closing reports false. onRequestClose covers Android's back button, which has to report the
  // same as the button on the screen.
  return (
    <Modal animationType="fade" aria-label={viewOnceHint} onRequestClose={close}>
      <View style={styles.viewer}>
        {isWebUrl(uri) &&
          // No cache, or the media would outlive its one viewing.
          (kindOf(media) === 'VIDEO' ? (
            <VideoPlayer
              uri={uri}
              uncached
              contentFit="contain"
              controls
              loop
              onFirstFrame={noteSeen}
              style={styles.video}
            />
          ) : (
            <CachedImage
              source={{ uri }}
              accessibilityLabel={common.chatPhoto}
              cachePolicy="none"
              contentFit="contain"
              onLoad={noteSeen}
              style={StyleSheet.absoluteFill}
            />
          ))}
        <IconButton icon="x" label={common.close} variant="overMedia" onPress={close} style={styles.close} />
        <View style={styles.hint}>
          <Icon name="eye-off" size={14} color={P.white} />
          <Text style={styles.hintText}>{viewOnceHint}</Text>
        </View>
      </View>
    </Modal>
  );
}

/**
 * The video ends 92 above the bottom and the hint starts at 48, which leaves the hint 44 of
 * height. The hint takes no touches, so those on it reach what lies below.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1, alignItems: 'center', backgroundColor: P.black },
  // Its controls stay clear of the hint.
  video: { position: 'absolute', top: 0, bottom: 92, start: 0, end: 0 },
  close: { position: 'absolute', top: 48, end: 20 },
  hint: {
    position: 'absolute',
    bottom: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.6)',
    pointerEvents: 'none',
  },
  hintText: { fontSize: 13, color: P.white },
});

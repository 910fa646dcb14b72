import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Overlay } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { StyleSheet } from '@/ui/primitives';
import { useWidthShare } from '@/ui/theme/scaling';

import { Avatar } from './Avatar';
import type { StandInKind } from './StandInPicture';
import { UIImage } from './UIImage';

interface Props {
  image?: string | null;
  imageHD?: string | null;
  size?: number;
  /** What is drawn, small and large, without a picture. */
  standIn?: StandInKind;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
}

/** A member's picture that opens large when tapped. Inside a row or a button, use `Avatar`. */
export function UserAvatar({ image, imageHD, size = 32, standIn, style, iconStyle }: Props) {
  const strings = useStrings();
  const [isOpen, setOpen] = useState(false);

  const largeSize = Math.min(useWidthShare(65), 320);

  return (
    <>
      <Touchable
        accessibilityLabel={strings.viewPicture}
        hitSlop={15}
        onPress={() => setOpen(true)}
        style={[styles.thumbnail, { width: size, height: size }, style]}
      >
        <UIImage source={{ uri: image }} standIn={standIn} style={[styles.picture, iconStyle]} />
      </Touchable>
      <Overlay
        visible={isOpen}
        onClose={() => setOpen(false)}
        timing={ZOOM_TIMING}
        align="center"
        label={strings.viewPicture}
      >
        {(progress) => (
          <Zoom progress={progress}>
            <Avatar uri={imageHD || image} size={largeSize} standIn={standIn} />
          </Zoom>
        )}
      </Overlay>
    </>
  );
}

const styles = StyleSheet.create({
  thumbnail: { borderRadius: 999, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});

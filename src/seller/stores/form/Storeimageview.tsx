import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { Overlay } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { StyleSheet } from '@/ui/primitives';
import { hp, wp } from '@/ui/theme/scaling';

interface Props {
  image: string;
  /** Shown in its place when given. */
  imageHD?: string;
}

/** A button that shows a picture in full. */
export function Storeimageview({ image, imageHD }: Props) {
  const { viewPicture } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const uri = imageHD || image;
  const isDrawing = uri.includes('.svg');

  return (
    <>
      <IconButton icon="eye" label={viewPicture} hitSlop={15} onPress={() => setOpen(true)} />
      <Overlay
        visible={isOpen}
        onClose={() => setOpen(false)}
        timing={ZOOM_TIMING}
        align="center"
        label={viewPicture}
      >
        {(progress) => (
          <Zoom progress={progress}>
            <UIImage
              source={{ uri }}
              contentFit={isDrawing ? 'contain' : 'cover'}
              style={isDrawing ? styles.drawing : styles.photo}
            />
          </Zoom>
        )}
      </Overlay>
    </>
  );
}

const styles = StyleSheet.create({
  drawing: { width: hp(30), height: hp(30) },
  photo: { width: wp(100), height: 200, borderRadius: 10 },
});

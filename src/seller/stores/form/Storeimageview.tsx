/*
 * Puts an eye button on the screen that opens the picture in a zooming overlay; whether it is open
 * is kept in the component itself.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { Overlay } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { StyleSheet } from '@/ui/primitives';

interface Props {
  image: string;
  /** Shown in its place when given. */
  imageHD?: string;
}

/** A button that shows a picture in full. */
export function Storeimageview({ image, imageHD }: Props) {
  const { viewPicture } = useStrings();
  const [isOpen, setOpen] = useState(false);
  // An empty `imageHD` falls back to `image` as well, which `??` would not do.
  const uri = imageHD || image;
  // Looks anywhere in the address, so "logo.svg?v=2" counts too. A drawing is shown whole in a
  // square of 65% of the window's width, 260 of 400, while a photo fills the full width at a
  // height of 200 and is cropped to fit.
  const isDrawing = uri.includes('.svg');

  const { width } = useWindowDimensions();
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
              style={isDrawing ? [styles.drawing, { width: 0.65 * width }] : [styles.photo, { width }]}
            />
          </Zoom>
        )}
      </Overlay>
    </>
  );
}

const styles = StyleSheet.create({
  drawing: { aspectRatio: 1 },
  photo: { height: 200, borderRadius: 10 },
});

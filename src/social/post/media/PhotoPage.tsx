/*
 * Lays out one photo of a post as a page whose height follows from its aspect ratio. The ratio
 * comes from the caller's shape; when that is marked as a guess, the image reports its size once
 * known and the page is laid out again. The sensitive gate holds the pinch area, which holds the
 * double-tap area, which holds the image. The expand button is a sibling of the pinch area, so it
 * keeps its size while the photo is zoomed.
 */
import { useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';

import { usePack } from '@/i18n/usePack';
import type { PostFile } from '@/social/post/PostFile';
import { postStrings } from '@/social/post/postStrings';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { DoubleTouchableOpacity } from '@/ui/buttons/DoubleTouchableOpacity';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';

import { measuredRatio, type PageShape } from './pageRatios';
import { PinchableView } from './PinchableView';

interface Props {
  file: PostFile;
  shape: PageShape;
  label: string;
  disablePinchable?: boolean;
  onPinchChange: (isPinched: boolean) => void;
  onPress?: () => void;
  onDoublePress: () => void;
  /** Adds an expand button. */
  onViewFullImage?: (file: PostFile, view: ViewInstance | null) => void;
}

export function PhotoPage({
  file,
  shape,
  label,
  disablePinchable,
  onPinchChange,
  onPress,
  onDoublePress,
  onViewFullImage,
}: Props) {
  const strings = usePack(postStrings);
  // The page's outer view, which onViewFullImage receives along with the file. It can be null, so
  // the handler has to cope without a view.
  const frame = useRef<ViewInstance>(null);
  const [measured, setMeasured] = useState<number>();
  // A guessed 0.75 holds the place until the size arrives; a 1200 by 800 image then gives 1.5.
  // When the shape is no guess the measured value is ignored, so pages that share a ratio keep
  // equal heights.
  const aspectRatio = shape.isGuess ? (measured ?? shape.ratio) : shape.ratio;

  return (
    <View ref={frame} style={{ aspectRatio }}>
      <SensitiveGate sensitive={file.sensitive} preview={file.url} style={styles.fill}>
        <PinchableView disabled={disablePinchable} onPinchChange={onPinchChange} style={styles.fill}>
          <DoubleTouchableOpacity
            accessibilityLabel={label}
            onPress={onPress}
            onDoublePress={onDoublePress}
            style={styles.fill}
          >
            <UIImage
              source={{ uri: file.url }}
              onSize={shape.isGuess ? (size) => setMeasured(measuredRatio(size)) : undefined}
              style={styles.fill}
            />
          </DoubleTouchableOpacity>
        </PinchableView>
        {onViewFullImage && (
          <IconButton
            icon="maximize-2"
            label={strings.viewFullImage}
            variant="overMedia"
            size={15}
            hitSlop={6}
            onPress={() => onViewFullImage(file, frame.current)}
            style={styles.expand}
          />
        )}
      </SensitiveGate>
    </View>
  );
}

/**
 * The expand button is at least 32 wide and high, and its hitSlop of 6 on each side brings the
 * touch area to 44.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  expand: { position: 'absolute', top: 10, end: 10, minWidth: 32, minHeight: 32 },
});

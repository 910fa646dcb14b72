import { type ReactNode, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { usePack } from '@/i18n/usePack';
import type { Size } from '@/platform/compression';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { editorStrings } from './editorStrings';

interface Props {
  /** The picture's own size. A spinner shows until it is known. */
  picture: Size | undefined;
  /** Offers a retry in place of the picture. */
  onRetry?: () => void;
  margin?: number;
  /** Hears how much room there is for the picture. */
  onRoom?: (room: Size) => void;
  /** Gets the largest size of the picture's shape that fits. */
  children: (size: Size) => ReactNode;
}

export function Stage({ picture, onRetry, margin = 0, onRoom, children }: Props) {
  const strings = usePack(editorStrings);
  const [room, setRoom] = useState<Size>();

  function content() {
    if (onRetry) return <MediaChip icon="refresh-cw" label={strings.pictureFailed} onPress={onRetry} />;
    if (!picture || !room) return <ActivityIndicator accessibilityLabel={strings.loading} color={P.white} />;
    const scale = Math.min(room.width / picture.width, room.height / picture.height);
    const size = {
      width: Math.max(1, Math.round(picture.width * scale)),
      height: Math.max(1, Math.round(picture.height * scale)),
    };
    return <View style={[styles.picture, size]}>{children(size)}</View>;
  }

  function measure({ nativeEvent }: LayoutChangeEvent) {
    setRoom(nativeEvent.layout);
    onRoom?.(nativeEvent.layout);
  }

  return (
    <View style={[styles.stage, { margin }]} onLayout={measure}>
      {content()}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
});

import { clamp } from 'es-toolkit';
import { Image } from 'expo-image';

import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { StyleSheet, View } from '@/ui/primitives';

const PHOTO_WIDTH = 180;

export function PhotoView({ layer: { uri, aspect, frame = 'white' } }: LayerViewProps<'photo'>) {
  const size = { width: PHOTO_WIDTH, height: PHOTO_WIDTH / clamp(aspect || 1, 0.2, 5) };
  return (
    <View style={[styles.frame, frame === 'white' && styles.white, frame === 'round' && styles.round]}>
      <Image source={{ uri }} accessibilityLabel="" draggable={false} contentFit="cover" style={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 2, overflow: 'hidden' },
  white: { padding: 7, borderRadius: 4, backgroundColor: PAINT.white },
  round: { borderRadius: 22 },
});

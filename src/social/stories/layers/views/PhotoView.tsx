/*
 * Draws a photo sticker at a fixed width, taking the height from the layer's aspect and the edge
 * from its frame, which is white unless the layer says otherwise.
 */
import { clamp } from 'es-toolkit';

import { files } from '@/platform/files';
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { Image, StyleSheet, View } from '@/ui/primitives';

const PHOTO_WIDTH = 180;

export function PhotoView({ layer: { uri, aspect, frame = 'white' } }: LayerViewProps<'photo'>) {
  // An aspect of 0 or none counts as a square. The clamp keeps the height between 36 and 900; an
  // aspect of 1.5 gives 180 / 1.5 = 120.
  const size = { width: PHOTO_WIDTH, height: PHOTO_WIDTH / clamp(aspect || 1, 0.2, 5) };
  return (
    <View style={[styles.frame, frame === 'white' && styles.white, frame === 'round' && styles.round]}>
      {/* What is exported may hold no picture of the other image library: the phone refuses to draw those. */}
      <Image source={{ uri: files.toUri(uri) }} alt="" resizeMode="cover" style={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 2, overflow: 'hidden' },
  white: { padding: 7, borderRadius: 4, backgroundColor: PAINT.white },
  round: { borderRadius: 22 },
});

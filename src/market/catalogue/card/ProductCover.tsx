/*
 * Shows a product's cover as a silent looping video or as a picture, whichever its address calls
 * for.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { SilentLoop } from '@/components/video/SilentLoop';
import { isVideoUrl } from '@/market/product/productRules';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';

/** `pictureStyle` does not apply to a video. */
export function ProductCover({
  uri,
  pictureStyle,
}: {
  uri: string | undefined;
  pictureStyle?: StyleProp<ViewStyle>;
}) {
  if (uri && isVideoUrl(uri)) return <SilentLoop uri={uri} style={styles.video} />;
  return <UIImage source={{ uri }} standIn="picture" style={pictureStyle ?? styles.square} />;
}

const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1 },
  video: { width: '100%', height: 230, pointerEvents: 'none' },
});

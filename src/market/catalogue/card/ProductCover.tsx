import { useIsFocused } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';

import { isVideoUrl } from '@/market/product/productRules';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';

function CoverVideo({ uri }: { uri: string }) {
  const isFocused = useIsFocused();
  return <VideoPlayer uri={uri} paused={!isFocused} loop muted mixWithOthers style={styles.video} />;
}

/** `pictureStyle` does not apply to a video. */
export function ProductCover({
  uri,
  pictureStyle,
}: {
  uri: string | undefined;
  pictureStyle?: StyleProp<ViewStyle>;
}) {
  if (uri && isVideoUrl(uri)) return <CoverVideo uri={uri} />;
  return <UIImage source={{ uri }} standIn="picture" style={pictureStyle ?? styles.square} />;
}

const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1 },
  video: { width: '100%', height: 230, pointerEvents: 'none' },
});

import { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { AnimatedView, Image, StyleSheet } from '@/ui/primitives';

const FADE_MS = 250;

interface Props {
  uri: string;
  resizeMode: 'cover' | 'contain';
  visible: boolean;
}

/** A still picture over a player, which fades away once the video has something to show. */
export function VideoPoster({ uri, resizeMode, visible }: Props) {
  const fading = useAnimatedStyle(() => ({ opacity: withTiming(visible ? 1 : 0, { duration: FADE_MS }) }));
  return (
    <AnimatedView aria-hidden style={[StyleSheet.absoluteFill, styles.poster, fading]}>
      <Image source={{ uri }} resizeMode={resizeMode} style={StyleSheet.absoluteFill} />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({ poster: { pointerEvents: 'none' } });

import { AnimatedView, Image, StyleSheet } from '@/ui/primitives';

const FADE = {
  transitionProperty: 'opacity',
  transitionDuration: 250,
  transitionTimingFunction: 'ease-in-out',
} as const;

interface Props {
  uri: string;
  resizeMode: 'cover' | 'contain';
  visible: boolean;
}

/** A still picture over a player, which fades away once the video has something to show. */
export function VideoPoster({ uri, resizeMode, visible }: Props) {
  return (
    <AnimatedView
      aria-hidden
      style={[StyleSheet.absoluteFill, styles.poster, FADE, { opacity: visible ? 1 : 0 }]}
    >
      <Image source={{ uri }} resizeMode={resizeMode} style={StyleSheet.absoluteFill} />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({ poster: { pointerEvents: 'none' } });

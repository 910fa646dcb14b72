/*
 * Draws the picture for a member without a photo, chosen by seed and hidden from screen readers.
 */
import type { ImageStyle, StyleProp } from 'react-native';

import type { Id } from '@/lib/sameId';
import { Image } from '@/ui/primitives';

import { defaultAvatarFor } from './defaultAvatarFor';

interface Props {
  seed: Id | undefined;
  size?: number;
  /** As high as its container, and without round corners. */
  square?: boolean;
  style?: StyleProp<ImageStyle>;
}

export function DefaultAvatar({ seed, size = 48, square, style }: Props) {
  // The width is `size` in both shapes; a round one of 48 gets a radius of 24. `style` is applied
  // last, so a caller can override any of this.
  const shape: ImageStyle = square ? { height: '100%' } : { height: size, borderRadius: size / 2 };
  return (
    <Image
      aria-hidden
      source={defaultAvatarFor(seed)}
      resizeMode="cover"
      style={[{ width: size }, shape, style]}
    />
  );
}

import type { ReactNode } from 'react';
import { LinearGradient, Stop } from 'react-native-svg';

import { View } from '@/ui/primitives';
import { isDarkTheme } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

export const RIM = ['#5AB2FF', '#0B5CB0'] as const;
export const FACE = ['#1E86E8', '#0748A0'] as const;
export const SHADE = '#02234F';

const WIDTH = 1.08;
const SHADOW = withAlpha(SHADE, isDarkTheme() ? 0.55 : 0.35);

interface Props {
  size: number;
  /** Of the width. */
  corner: number;
  children: ReactNode;
}

/** The box of a drawn badge with its shadow. A long name beside it gives way, not the badge. */
export function BadgeFrame({ size, corner, children }: Props) {
  const width = Math.round(size * WIDTH);
  return (
    <View
      aria-hidden
      style={{
        width,
        height: width,
        flexShrink: 0,
        borderRadius: width * corner,
        boxShadow: `0 ${Math.max(1, width * 0.06)}px ${Math.max(1, width * 0.08)}px ${SHADOW}`,
      }}
    >
      {children}
    </View>
  );
}

/** White that fades out by half the height. */
export const Gloss = ({ id, opacity }: { id: string; opacity: number }) => (
  <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
    <Stop offset="0" stopColor="#FFFFFF" stopOpacity={opacity} />
    <Stop offset="0.5" stopColor="#FFFFFF" stopOpacity={0} />
  </LinearGradient>
);

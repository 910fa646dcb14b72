import { type ReactNode, useId } from 'react';
import Svg, { Defs, LinearGradient, Stop } from 'react-native-svg';

import { View } from '@/ui/primitives';
import { isDarkTheme } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

const RIM = ['#5AB2FF', '#0B5CB0'] as const;
const FACE = ['#1E86E8', '#0748A0'] as const;
export const SHADE = '#02234F';

const WIDTH = 1.08;
const SHADOW = withAlpha(SHADE, isDarkTheme() ? 0.55 : 0.35);

interface Props {
  size: number;
  /** Of the width. */
  corner: number;
  /** How white it shines at the top, from 0 to 1. */
  gloss: number;
  /** Draws it in a square of 100, with these fills. */
  children: (fills: { rim: string; face: string; gloss: string }) => ReactNode;
}

const fill = (id: string) => `url(#${id})`;

/** The box of a drawn badge with its shadow. A long name beside it gives way, not the badge. */
export function BadgeFrame({ size, corner, gloss, children }: Props) {
  // Every badge in a list has its own, because the browser looks them up in the whole page.
  const ids = { rim: useId(), face: useId(), gloss: useId() };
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
      <Svg width="100%" height="100%" viewBox="0 0 100 100">
        <Defs>
          <LinearGradient id={ids.rim} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={RIM[0]} />
            <Stop offset="1" stopColor={RIM[1]} />
          </LinearGradient>
          <LinearGradient id={ids.face} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={FACE[0]} />
            <Stop offset="1" stopColor={FACE[1]} />
          </LinearGradient>
          <LinearGradient id={ids.gloss} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFFFFF" stopOpacity={gloss} />
            <Stop offset="0.5" stopColor="#FFFFFF" stopOpacity={0} />
          </LinearGradient>
        </Defs>
        {children({ rim: fill(ids.rim), face: fill(ids.face), gloss: fill(ids.gloss) })}
      </Svg>
    </View>
  );
}

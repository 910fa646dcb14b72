/*
 * Draws the cast icon as a button that connects or disconnects the pretend TV. A press changes the
 * store, whose new value redraws the icon, so the button keeps no state.
 */
import { Pressable } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useStore } from '@/lib/useStore';
import type { CastButtonProps } from '@/platform/cast/Cast';
import { pretendTv, togglePretendTv } from '@/platform/cast/pretendTv';

const TARGET = { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' } as const;
/**
 * A `size` of 30 draws a glyph of 24, while the area to press stays at least 44 wide and high.
 */
const GLYPH_SHARE = 0.8;

/** In a box of 24 units. */
const WAVES =
  'M1 18v3h3a3 3 0 0 0-3-3zm0-4v2a5 5 0 0 1 5 5h2a7 7 0 0 0-7-7zm0-4v2a9 9 0 0 1 9 9h2A11 11 0 0 0 1 10z';
const SCREEN = 'M21 3H3a2 2 0 0 0-2 2v3h2V5h18v14h-7v2h7a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2z';
/**
 * Fills the screen while connected. Each path starts with an absolute move, so they can be joined
 * into one string.
 */
const PICTURE = 'M5 7v1.6A13 13 0 0 1 13.4 17H19V7z';

export function CastButton({ label, size, tint, testID }: CastButtonProps) {
  const tv = useStore(pretendTv);
  return (
    <Pressable
      role="button"
      aria-label={label}
      testID={testID}
      style={TARGET}
      onPress={() => void togglePretendTv()}
    >
      <Svg aria-hidden width={size * GLYPH_SHARE} height={size * GLYPH_SHARE} viewBox="0 0 24 24">
        <Path d={WAVES + SCREEN + (tv ? PICTURE : '')} fill={tint} />
      </Svg>
    </Pressable>
  );
}

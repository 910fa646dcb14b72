/*
 * Draws the two line icons of the seller home on a shared 32 by 32 canvas. Each icon keeps
 * `accent` for its own filled shape and passes size and colour on to `Drawing`, which sets the
 * outline for all paths.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

import { P } from '@/ui/theme/P';

interface Props {
  size?: number;
  color?: string;
  /** The fill of the door or of the price tag. */
  accent?: string;
}

function Drawing({ size = 28, color = P.ink, children }: Props & { children: ReactNode }) {
  // Hidden from screen readers, so the text beside an icon has to carry the meaning. The stroke
  // scales with the canvas: at size 30 it is 2.5 × 30 / 32, about 2.3 wide.
  return (
    <Svg
      aria-hidden
      width={size}
      height={size}
      viewBox="0 0 32 32"
      fill="none"
      stroke={color}
      strokeWidth={2.5}
      strokeLinejoin="miter"
    >
      {children}
    </Svg>
  );
}

/** A shop front under its awning. */
export const StorefrontIcon = ({ accent = P.red, ...look }: Props) => (
  <Drawing {...look}>
    <Path d="M7 4h18l4 9H3zM12 4l-2 9M16 4v9M20 4l2 9" />
    <Path d="M3 13a3.25 3.25 0 0 0 6.5 0 3.25 3.25 0 0 0 6.5 0 3.25 3.25 0 0 0 6.5 0 3.25 3.25 0 0 0 6.5 0" />
    <Path d="M5.5 17v11h21V17" />
    <Path d="M13 20h6v8h-6z" fill={accent} />
  </Drawing>
);

/** A box with a price tag. */
export const ProductBoxIcon = ({ accent = P.red, color = P.ink, ...look }: Props) => (
  <Drawing {...look} color={color}>
    <Path d="M15 3l11 6v8M15 28L4 22V9l11-6M4 9l11 6 11-6M15 15v13" />
    <Path d="M18 20l5-3h6v9H18z" fill={accent} />
    <Circle cx={22.5} cy={21.5} r={1} fill={color} strokeWidth={1} />
  </Drawing>
);

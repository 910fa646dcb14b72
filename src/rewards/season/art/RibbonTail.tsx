/*
 * Draws one end of a ribbon, mirrored for the right side by flipping x and shifting it back by 22;
 * other heights stretch the shape, as its aspect ratio is not kept.
 */
import Svg, { G, Path } from 'react-native-svg';

interface Props {
  side: 'left' | 'right';
  color: string;
  height?: number;
}

/** A swallow-tailed end of a title ribbon. */
export const RibbonTail = ({ side, color, height = 40 }: Props) => (
  <Svg width={22} height={height} viewBox="0 0 22 40" preserveAspectRatio="none">
    <G transform={side === 'right' ? 'translate(22 0) scale(-1 1)' : undefined}>
      <Path d="M0 6H22V40H0L8 23Z" fill={color} />
    </G>
  </Svg>
);

/*
 * Draws the pumpkin, the tree and the star of the season as vector pictures. They share a box of
 * 24 by 24 units, so `size` scales a whole figure while its coordinates stay as they are. Shapes
 * are painted in order, the later over the earlier.
 */
import Svg, { Circle, Ellipse, Path, Polygon, Rect } from 'react-native-svg';

const BOX = '0 0 24 24';
const GOLD = '#F2C14E';

/**
 * Has no Svg of its own, so it must stand inside one. The middle lobe comes last to cover the
 * inner edges of the others.
 */
export const PumpkinLobes = () => (
  <>
    <Ellipse cx={7.6} cy={14} rx={5.2} ry={7} fill="#E8571A" />
    <Ellipse cx={16.4} cy={14} rx={5.2} ry={7} fill="#E8571A" />
    <Ellipse cx={12} cy={14} rx={5} ry={7.4} fill="#F7752B" />
  </>
);

export const Fir = ({ color }: { color: string }) => (
  <Path d="M12 3l5.6 8h-2.3l4.7 8.5H4L8.7 11H6.4z" fill={color} />
);

/**
 * The stalk goes first, so that the lobes hide its foot.
 */
export const Pumpkin = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox={BOX}>
    <Path d="M11 7.5C11 5 11.8 3.4 14 2.6l.9 1.7c-1.3.6-1.7 1.7-1.7 3.2z" fill="#3C7A2A" />
    <PumpkinLobes />
    <Path d="M12 7v14" stroke="#C2450F" strokeWidth={0.8} opacity={0.6} />
    <Path
      d="M6.6 13l2-3 2 3zM13.4 13l2-3 2 3zM6 15.4l2 .9 1.4-.9 1.3 1 1.3-1 1.3 1 1.3-1 1.4.9 2-.9c-.7 2.6-3 4-6 4s-5.3-1.4-6-4z"
      fill="#2A1203"
    />
  </Svg>
);

/**
 * The trunk begins at y 19 and the fir ends at 19.5; this overlap leaves no gap between them.
 */
export const XmasTree = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox={BOX}>
    <Rect x={10.6} y={19} width={2.8} height={4} fill="#6B3E1A" />
    <Fir color="#1F8A4C" />
    <Path d="M12 3l3.2 4.6H8.8z" fill="#2BA35D" />
    <Circle cx={9.4} cy={16} r={1.2} fill="#E2273C" />
    <Circle cx={14.6} cy={16.8} r={1.2} fill={GOLD} />
    <Circle cx={12.6} cy={11.6} r={1.1} fill="#FFFFFF" />
    <Polygon
      points="12,0.6 12.8,2.4 14.7,2.6 13.3,3.9 13.7,5.8 12,4.8 10.3,5.8 10.7,3.9 9.3,2.6 11.2,2.4"
      fill={GOLD}
    />
  </Svg>
);

export const Star = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox={BOX}>
    <Polygon
      points="12,2 15,8.7 22.2,9.4 16.8,14.2 18.4,21.3 12,17.6 5.6,21.3 7.2,14.2 1.8,9.4 9,8.7"
      fill={GOLD}
      stroke="#5A3E00"
      strokeWidth={1}
      strokeLinejoin="round"
    />
  </Svg>
);

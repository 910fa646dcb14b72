/*
 * Draws one fixed scene without props or state. Later shapes paint over earlier ones, so the road
 * stands before its dashes, and the car's body before its windows and wheels. Coordinates belong
 * to the 320 by 150 view box, not to the screen.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { P } from '@/ui/theme/P';

/**
 * Left edges of the road's dashes, 66 apart. With dashes 32 wide the gaps are 34, and the last one
 * ends at 276 + 32 = 308, which leaves 12 on the right as on the left.
 */
const LANES = [12, 78, 144, 210, 276];

/** A car on its way to a pin. */
export const CorvXArt = () => (
  <Svg aria-hidden width="100%" height={150} viewBox="0 0 320 150">
    <Circle cx={44} cy={34} r={14} fill={P.yellow} />
    <Rect x={0} y={104} width={320} height={46} fill={P.inkBg} />
    {LANES.map((x) => (
      <Rect key={x} x={x} y={125} width={32} height={5} rx={2} fill={P.yellow} />
    ))}
    <Path
      d="M86 104V84c0-6 4-10 12-12l26-6 20-20c4-4 8-6 14-6h36c6 0 10 2 14 6l16 20 14 4c8 2 12 7 12 14v20z"
      fill={P.red}
      stroke={P.edge}
      strokeWidth={3}
    />
    <Path d="M134 66l14-15c2-2 4-3 8-3h14v18zM178 48h14c4 0 6 1 8 3l12 15h-34z" fill={P.surface} />
    {[120, 214].map((x) => (
      <Circle key={x} cx={x} cy={104} r={14} fill={P.surface} stroke={P.edge} strokeWidth={5} />
    ))}
    <Path
      d="M282 74c-12-14-18-22-18-31a18 18 0 0 1 36 0c0 9-6 17-18 31z"
      fill={P.yellow}
      stroke={P.edge}
      strokeWidth={3}
    />
    <Circle cx={282} cy={43} r={6} fill={P.surface} />
  </Svg>
);

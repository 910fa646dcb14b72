import Svg, { Path } from 'react-native-svg';

import { rtlFlip } from '@/i18n/rtlFlip';
import { P } from '@/ui/theme/P';

export function RightArrow({
  size = '100%',
  color = P.mute,
}: {
  size?: number | `${number}%`;
  color?: string;
}) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 25" style={rtlFlip}>
      <Path
        d="M8.9 6.3l6 6-6 6"
        fill="none"
        stroke={color}
        strokeWidth={1.7}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

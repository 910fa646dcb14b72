import { Text } from 'react-native-svg';

import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  x: number;
  y: number;
  children: string;
  anchor?: 'middle' | 'end';
}

export function AxisLabel({ anchor = 'middle', ...text }: Props) {
  return <Text {...text} fill={P.mute} fontFamily={fonts.Mono} fontSize={10} textAnchor={anchor} />;
}

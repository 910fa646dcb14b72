import { Text } from 'react-native-svg';

import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  x: number;
  y: number;
  children: string;
  anchor?: 'middle' | 'end';
}

/** A drawing reads from the left: the marks that order an Arabic date among words would shuffle it here. */
const DIRECTION_MARKS = /\u200F/g;

export function AxisLabel({ anchor = 'middle', children, ...place }: Props) {
  return (
    <Text {...place} fill={P.mute} fontFamily={fonts.Mono} fontSize={10} textAnchor={anchor}>
      {children.replace(DIRECTION_MARKS, '')}
    </Text>
  );
}

import { type ReactNode, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Svg from 'react-native-svg';

import { View } from '@/ui/primitives';

const SHARE_OF_WINDOW = 0.3;
/** Half of a date, which may stand under the last point. */
const LABEL_ROOM = 32;

/** Where the data is drawn. Around it is room for the labels. */
export interface Plot {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

interface Props {
  /** What a screen reader says. */
  label: string;
  children: (plot: Plot) => ReactNode;
}

/** As wide as its card. The chart is drawn once that is known. */
export function ChartFrame({ label, children }: Props) {
  const height = useWindowDimensions().height * SHARE_OF_WINDOW;
  const [width, setWidth] = useState(0);
  const plot = { left: 50, right: width - LABEL_ROOM, top: 10, bottom: height - 40 };
  return (
    <View
      accessible
      role="img"
      aria-label={label}
      // Time runs to the right in every language.
      style={{ height, direction: 'ltr' }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {plot.right > plot.left && (
        <Svg width={width} height={height}>
          {children(plot)}
        </Svg>
      )}
    </View>
  );
}

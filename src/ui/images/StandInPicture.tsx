import Svg, { Circle, Path } from 'react-native-svg';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SHAPES = {
  user: (
    <>
      <Circle cx={50} cy={39} r={17} />
      <Path d="M16 100c0-23 14-36 34-36s34 13 34 36z" />
    </>
  ),
  group: (
    <>
      <Circle cx={37} cy={40} r={12} />
      <Circle cx={66} cy={43} r={9.5} />
      <Path d="M15 76c0-13 9-20 22-20s22 7 22 20zM63 76c0-7-2-13-6-17 13-5 27 2 27 17z" />
    </>
  ),
  picture: (
    <>
      <Circle cx={62} cy={38} r={6} />
      <Path d="M27 67l16-25 12 17 7-8 11 16z" />
    </>
  ),
};

export type StandInKind = keyof typeof SHAPES;

/** What fills a picture's box when there is no picture, or when it failed to load. */
export function StandInPicture({ kind }: { kind: StandInKind }) {
  return (
    <View testID={`stand-in-${kind}`} style={styles.box}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" fill={P.placeholder} opacity={0.6}>
        {SHAPES[kind]}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, backgroundColor: P.surfaceAlt },
});

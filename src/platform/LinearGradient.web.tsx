/*
 * Draws a gradient that runs straight down or straight right as a CSS background, and leaves any
 * other direction to the library.
 */
import { LinearGradient as MeasuredGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { View } from 'react-native';

type Point = LinearGradientProps['start'];

/**
 * A point comes as a pair or as an object, and a coordinate left out takes the fallback.
 */
const x = (point: Point, otherwise: number) => (Array.isArray(point) ? point[0] : (point?.x ?? otherwise));
const y = (point: Point, otherwise: number) => (Array.isArray(point) ? point[1] : (point?.y ?? otherwise));

/** The library measures every gradient and draws it twice, which only a slanting one needs. */
export function LinearGradient(props: LinearGradientProps) {
  const { colors, locations, start, end, dither: _, style, ...rest } = props;
  // With neither point given, this compares 0 with 0 and 0 with 1, so the gradient runs down.
  const isDown = x(start, 0) === x(end, 0) && y(start, 0) < y(end, 1);
  const isAcross = y(start, 0) === y(end, 1) && x(start, 0) < x(end, 0);
  if (!isDown && !isAcross) return <MeasuredGradient {...props} />;

  const stops = colors.map((color, index) => {
    const place = locations?.[index];
    // A location of 0.25 becomes "25%".
    return `${String(color)}${place ? ` ${place * 100}%` : ''}`;
  });
  const backgroundImage = `linear-gradient(${isDown ? 180 : 90}deg, ${stops.join(', ')})`;
  return <View {...rest} style={[style, { backgroundImage } as object]} />;
}

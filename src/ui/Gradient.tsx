/*
 * Draws a linear gradient that starts at the top left corner and runs down, across or diagonally,
 * after passing its colours through `pk`.
 */
import { LinearGradient, type LinearGradientProps } from '@/platform/LinearGradient';
import { pk } from '@/ui/theme/pinkColors';

export type GradientColors = readonly [string, string, ...string[]];

const END_POINTS = { down: { x: 0, y: 1 }, across: { x: 1, y: 0 }, diagonal: { x: 1, y: 1 } };

interface Props extends Omit<LinearGradientProps, 'colors'> {
  colors: GradientColors;
  direction?: keyof typeof END_POINTS;
}

/**
 * `props` is spread after `start` and `end`, so a caller's own points override `direction`.
 */
export function Gradient({ colors: [first, second, ...rest], direction = 'down', ...props }: Props) {
  return (
    <LinearGradient
      start={{ x: 0, y: 0 }}
      end={END_POINTS[direction]}
      {...props}
      colors={[pk(first), pk(second), ...rest.map(pk)]}
    />
  );
}

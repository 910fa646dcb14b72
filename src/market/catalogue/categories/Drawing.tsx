/*
 * Turns a named list of shapes into an SVG, giving each shape the colours that its paint stands
 * for.
 */
import Svg, { Path } from 'react-native-svg';

import { type DrawingKey, DRAWINGS, type Paint } from './drawings';

interface Props extends Record<'ink' | 'fill' | 'accent' | 'cream', string> {
  name: DrawingKey;
  size: number | `${number}%`;
  /** Of solid marks and lines, when it is not `accent`. */
  mark?: string;
}

export function Drawing({ name, size, ink, fill, accent, cream, mark = accent }: Props) {
  // A paint without `fill` inherits "none" from the Svg and stays hollow; one without `stroke`
  // gets no outline. `mark` colours `accentLine` and `spot`, so these can differ from areas filled
  // with `accent`.
  const paints: Record<Paint, { fill?: string; stroke?: string }> = {
    fill: { fill, stroke: ink },
    accent: { fill: accent, stroke: ink },
    cream: { fill: cream, stroke: ink },
    line: { stroke: ink },
    accentLine: { stroke: mark },
    fillLine: { stroke: fill },
    dot: { fill: ink },
    spot: { fill: mark },
  };

  return (
    <Svg
      aria-hidden
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {DRAWINGS[name].map(([paint, path, opacity]) => (
        <Path key={path} d={path} fillOpacity={opacity} {...paints[paint]} />
      ))}
    </Svg>
  );
}

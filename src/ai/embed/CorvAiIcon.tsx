import Svg, { Path } from 'react-native-svg';

/** The box of the drawing, and that of its red star in the same units. */
export const CORVAI_BOX = { x: 8, y: 5, w: 34, h: 37 };
export const CORVAI_SPARK_BOX = { x: 30, y: 5, w: 12, h: 12 };

/** Four points, joined by sides that curve in towards the middle. */
function star(x: number, y: number, width: number, height: number) {
  const [across, up] = [width / 2, height / 2];
  const side = (toX: number, toY: number) => `Q${x} ${y} ${x + toX} ${y + toY}`;
  return `M${x} ${y - up}${side(across, 0)}${side(0, up)}${side(-across, 0)}${side(0, -up)}Z`;
}

const SPARK = { color: '#EA4335', path: star(36, 11, 10.8, 12) };
const REST = [
  { color: '#4285F4', path: star(22, 21.8, 28, 31.6) },
  { color: '#FBBC05', path: star(36.5, 36.3, 7.8, 8.6) },
];
const PARTS = { all: [...REST, SPARK], rings: REST, spark: [SPARK] };

interface Props {
  size?: number;
  /** The red star alone, or what is around it, for a mark whose star moves. */
  part?: keyof typeof PARTS;
}

/** The assistant's mark. */
export function CorvAiIcon({ size = 24, part = 'all' }: Props) {
  const { x, y, w, h } = CORVAI_BOX;
  return (
    <Svg aria-hidden width={size} height={size} viewBox={`${x} ${y} ${w} ${h}`}>
      {PARTS[part].map(({ color, path }) => (
        <Path key={color} d={path} fill={color} />
      ))}
    </Svg>
  );
}

/*
 * Holds the repeating patterns drawn over a wallpaper's colours. Small builders turn numbers into
 * SVG elements, and `tile` joins them with the size of one repeat. The elements are made once, as
 * the module loads, and shared by each use. They sit in arrays, so each carries a key made from
 * its place, turn or path, and two shapes of one kind in a tile must differ in it.
 */
import type { ReactElement } from 'react';
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { BRAND } from '@/chat/core/BRAND';
import { P } from '@/ui/theme/P';
import { RAINBOW } from '@/ui/theme/pride';

/**
 * The size of one repeat, in the units its shapes are placed in. A line that crosses an edge has
 * to meet itself there: the wave runs from 0,14 to 56,14 in a tile 56 wide.
 */
export interface Tile {
  width: number;
  height: number;
  shapes: ReactElement[];
}

const { red, yellow, cream } = BRAND;
const [first, second, third, fourth] = RAINBOW;

const dot = (cx: number, cy: number, r: number, fill: string, opacity: number) => (
  <Circle key={`${cx},${cy}`} {...{ cx, cy, r, fill, opacity }} />
);

/**
 * `turn` holds the angle and the point to turn about. With '20 42 12', a square of size 5 at 40,10
 * turns by 20 degrees about 42,12, close to its centre at 42.5,12.5.
 */
const square = (
  x: number,
  y: number,
  size: number,
  rx: number,
  fill: string,
  opacity: number,
  turn: string,
) => (
  <Rect
    key={turn}
    width={size}
    height={size}
    transform={`rotate(${turn})`}
    {...{ x, y, rx, fill, opacity }}
  />
);

const shape = (d: string, fill: string, opacity: number) => <Path key={d} {...{ d, fill, opacity }} />;

/**
 * The centres lie 13 apart, twice the `rx` of 6.5, so the two outlines touch at 30.5 and their
 * strokes overlap there like links.
 */
const loops = (stroke: string, opacity: number) =>
  [24, 37].map((cx) => (
    <Ellipse key={cx} cy={24} rx={6.5} ry={11} strokeWidth={3} fill="none" {...{ cx, stroke, opacity }} />
  ));

const tile = (width: number, height: number, ...shapes: ReactElement[]): Tile => ({ width, height, shapes });

/** By wallpaper id. */
export const PATTERNS: Record<string, Tile> = {
  dots: tile(24, 24, dot(12, 12, 1.6, P.ink, 0.1)),
  bubbles: tile(
    90,
    90,
    dot(22, 26, 13, red, 0.06),
    dot(64, 20, 7, yellow, 0.12),
    dot(74, 64, 16, red, 0.05),
    dot(34, 70, 5, P.ink, 0.07),
  ),
  hearts: tile(
    54,
    54,
    shape(
      'M16 11 C 16 7, 10 7, 10 12 C 10 16, 16 20, 16 20 C 16 20, 22 16, 22 12 C 22 7, 16 7, 16 11 Z',
      red,
      0.1,
    ),
    shape(
      'M42 36 C 42 33, 38 33, 38 37 C 38 40, 42 43, 42 43 C 42 43, 46 40, 46 37 C 46 33, 42 33, 42 36 Z',
      yellow,
      0.16,
    ),
  ),
  loops: tile(72, 60, ...loops(red, 0.1), dot(60, 50, 2, P.ink, 0.12)),
  'night-loops': tile(72, 60, ...loops(yellow, 0.2), dot(60, 50, 2, cream, 0.12)),
  confetti: tile(
    60,
    60,
    dot(12, 14, 2.4, red, 0.16),
    square(40, 10, 5, 1.5, yellow, 0.2, '20 42 12'),
    dot(48, 44, 2, P.ink, 0.1),
    square(16, 42, 5, 1.5, red, 0.12, '-15 18 44'),
  ),
  waves: tile(
    56,
    28,
    <Path
      key="wave"
      d="M0 14 Q 14 2 28 14 T 56 14"
      stroke={red}
      strokeWidth={1.6}
      fill="none"
      opacity={0.09}
    />,
  ),
  night: tile(28, 28, dot(14, 14, 1.5, yellow, 0.22)),
  zwip: tile(
    100,
    100,
    dot(22, 26, 12, first, 0.1),
    dot(70, 18, 8, second, 0.12),
    dot(82, 62, 14, third, 0.09),
    dot(34, 72, 7, fourth, 0.14),
    dot(56, 46, 5, second, 0.1),
  ),
  'zwip-night': tile(
    64,
    64,
    dot(14, 16, 2.2, first, 0.5),
    dot(46, 12, 2.2, second, 0.5),
    dot(30, 40, 2.2, third, 0.5),
    dot(54, 50, 2.2, fourth, 0.5),
  ),
  'zwip-confetti': tile(
    72,
    72,
    square(10, 12, 6, 2, first, 0.22, '18 13 15'),
    dot(50, 16, 3, second, 0.22),
    square(54, 46, 6, 2, third, 0.2, '-22 57 49'),
    dot(20, 52, 3, fourth, 0.24),
    square(34, 30, 5, 2, second, 0.18, '35 36 32'),
  ),
};

/** "line" is an outline alone, and "accentLine" one in the accent. "dot" and "spot" are solid marks in ink and accent. */
export type Paint = 'fill' | 'accent' | 'cream' | 'line' | 'accentLine' | 'fillLine' | 'dot' | 'spot';

/**
 * The paint is looked up in the colours of `Drawing`, and the path is SVG path data. The opacity
 * goes to the fill alone, so an outline keeps its full strength; left out, the fill is solid.
 */
type Shape = [paint: Paint, path: string, opacity?: number];

/**
 * Starts at the leftmost point and goes round in two half arcs, since SVG draws nothing for an arc
 * that ends where it began. `circle(12, 12, 9)` starts at 3 12, goes 18 to the right and 18 back.
 * The absolute "M" lets several circles be joined into one path, as many drawings below do.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/**
 * Starts on the top edge just past the left corner and runs clockwise, each corner a curve drawn
 * towards the point where the edges would meet. `box(3, 3, 18, 18, 5)` starts at 8 3 and has
 * straight edges of 8, which is 18 less two radii. Keep `r` within half the shorter side, or the
 * straight parts turn negative and the outline folds back on itself.
 */
const box = (x: number, y: number, width: number, height: number, r = 1) =>
  `M${x + r} ${y}h${width - 2 * r}q${r} 0 ${r} ${r}v${height - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - width}q${-r} 0 ${-r} ${-r}v${2 * r - height}q0 ${-r} ${r} ${-r}z`;

/**
 * Order matters within a drawing, as later shapes cover earlier ones. In "auto" the two lower
 * boxes start at 17 and come first, so that the body, which reaches down to 17.5, covers their
 * tops. Paths within one drawing must differ, because `Drawing` uses them as React keys.
 * `satisfies` checks the shapes but keeps the exact names, which a plain `Record<string, Shape[]>`
 * annotation would widen to any string.
 */
const SHAPES = {
  books: [
    ['fill', box(2.5, 4, 5, 16)],
    ['line', box(7.5, 6.5, 5, 13.5)],
    ['accent', 'M13.2 7.6l4.2-1.2 4 12.4-4.2 1.3z'],
  ],
  home: [
    ['fill', 'M5 10l7-6 7 6v10.5H5z'],
    ['line', 'M2.5 12L12 3.7l9.5 8.3'],
    ['accent', 'M9.7 20.5v-6h4.6v6z'],
  ],
  toys: [
    ['fill', circle(6, 6.5, 3) + circle(18, 6.5, 3)],
    ['fill', circle(12, 13, 8)],
    ['dot', circle(9, 11.3, 1.1) + circle(15, 11.3, 1.1)],
    ['spot', circle(12, 15.6, 2.4)],
  ],
  fashion: [
    ['fill', 'M8.5 3.5L2.5 7l2 4.5L7 10.5v10h10v-10l2.5 1 2-4.5-6-3.5z'],
    ['accent', 'M8.5 3.5h7L12 9z'],
  ],
  baby: [
    ['fill', 'M3 10.5h15a6 6 0 0 1-6 6H9a6 6 0 0 1-6-6z'],
    ['accent', 'M3 10.5A7.5 7.5 0 0 1 10.5 3v7.5z'],
    ['line', 'M18 10.5V7.5q0-2 3-2'],
    ['cream', circle(7, 19.5, 2) + circle(14.5, 19.5, 2)],
  ],
  gaming: [
    ['fill', 'M7 6.5h10q4 0 4.6 5l.4 4q0 3-2.8 3-1.7 0-3.7-3h-7q-2 3-3.7 3Q2 18.5 2 15.5l.4-4Q3 6.5 7 6.5z'],
    ['line', 'M7.5 9.5v3.6M5.7 11.3h3.6'],
    ['spot', circle(17.5, 12.4, 1.4)],
    ['dot', circle(15, 10.1, 1.2)],
  ],
  sport: [
    ['fill', circle(12, 12, 9)],
    ['accent', 'M12 8.2l3.6 2.6-1.4 4.3H9.8l-1.4-4.3z'],
    ['line', 'M12 8.2V3M15.6 10.8l5-1.6M14.2 15.1l3.1 4.2M9.8 15.1l-3.1 4.2M8.4 10.8l-5-1.6'],
  ],
  pets: [
    ['accent', 'M12 12c3 0 5.5 4 5.5 6.2 0 3.3-3.5 1.8-5.5 1.8s-5.5 1.5-5.5-1.8C6.5 16 9 12 12 12z'],
    ['fill', circle(4.2, 11, 2) + circle(8.8, 5.8, 2.2) + circle(15.2, 5.8, 2.2) + circle(19.8, 11, 2)],
  ],
  grocery: [
    ['fill', 'M5.8 7H21l-2.2 8.5H7.8z'],
    ['line', 'M2 3.5h3L5.8 7'],
    ['accent', circle(9.3, 19.6, 1.7) + circle(17.3, 19.6, 1.7)],
  ],
  auto: [
    ['dot', box(4, 17, 4, 4) + box(16, 17, 4, 4)],
    ['fill', box(2.5, 10.5, 19, 7, 2)],
    ['cream', 'M5 10.5l2.2-6h9.6l2.2 6z'],
    ['spot', circle(6.7, 14, 1.6) + circle(17.3, 14, 1.6)],
  ],
  all: [
    ['fill', box(3.5, 3.5, 7, 7, 2) + box(13.5, 13.5, 7, 7, 2)],
    ['accent', circle(17, 7, 3.6)],
    ['line', circle(7, 17, 3.6)],
  ],
  services: [
    [
      'fill',
      'M17.5 3.3a6 6 0 0 0-7.7 7.3l-6.1 6.1a2.55 2.55 0 0 0 3.6 3.6l6.1-6.1a6 6 0 0 0 7.3-7.7L17 10.2l-3.2-3.2z',
    ],
    ['spot', circle(6, 18, 1.1)],
  ],
  beauty: [
    ['accent', 'M9.3 11V6l5.4-3.3V11z'],
    ['fill', box(7.5, 11, 9, 10.5)],
    ['line', 'M7.5 14.8h9'],
  ],
  accessories: [
    ['line', 'M8 9V8a4 4 0 0 1 8 0v1'],
    ['fill', 'M5 9h14l2 11H3z'],
    ['line', 'M4.4 13h15.2'],
    ['accent', box(10, 11.5, 4, 4)],
  ],
  hobby: [
    ['fill', 'M12 3a9 9 0 0 0 0 18c2.5 0 2-2 1.5-3-.7-1.7.5-3 2-3H18q3 0 3-3.5C21 6.5 17 3 12 3z'],
    ['spot', circle(7.5, 12.5, 1.7)],
    ['dot', circle(10, 7.7, 1.5)],
    ['cream', circle(15.6, 9, 1.7)],
  ],
  jewelry: [
    ['fill', 'M7 4h10l4.5 5.5L12 21 2.5 9.5z'],
    ['accent', 'M8 9.5h8L12 21z', 0.9],
    ['line', 'M2.5 9.5h19M8 9.5L12 4l4 5.5'],
  ],
  kitchen: [
    ['fill', 'M3 11h14v6q0 3.5-3.5 3.5h-7Q3 20.5 3 17z'],
    ['line', 'M17 13h5'],
    ['accentLine', 'M8 8c-2-2 2-3 0-5M12.5 8c-2-2 2-3 0-5'],
  ],
  lighting: [
    ['fill', 'M9 17c0-3-3.5-4-3.5-8a6.5 6.5 0 0 1 13 0c0 4-3.5 5-3.5 8z'],
    ['accent', box(9, 17, 6, 4.5, 1.5)],
    ['line', 'M12 17v-5l-2-2M12 12l2-2'],
  ],
  music: [
    ['line', 'M9 18V5.5L20 3v13M9 9.5L20 7'],
    ['fill', circle(6, 18, 3)],
    ['accent', circle(17, 16, 3)],
  ],
  outdoor: [
    ['accent', circle(18.5, 5.7, 2.5)],
    ['fill', 'M2 20L9.5 6l5 9.3L17 12l5 8z'],
    ['cream', 'M9.5 6l3.2 6-3.2 1.3L6.3 12z'],
  ],
  pharmacy: [
    ['fill', box(3, 3, 18, 18, 5)],
    ['spot', 'M10.2 6.8h3.6v3.4h3.4v3.6h-3.4v3.4h-3.6v-3.4H6.8v-3.6h3.4z'],
  ],
  shoes: [
    ['fill', 'M2.5 16V7q3.5 2.5 6.5-1l5 5q7.5 1 7.5 5z'],
    ['accent', box(2.5, 16, 19, 3.5)],
    ['line', 'M11 8.3l-1.7 1.7M13.5 10.7l-1.7 1.7'],
  ],
  stationery: [
    ['fill', 'M16.5 3L21 7.5 10 18.5 5.5 14z'],
    ['accent', 'M5.5 14l4.5 4.5L3.3 20.7z'],
    ['line', 'M14 5.5l4.5 4.5'],
  ],
  tech: [
    ['fill', box(5, 2, 14, 20, 3)],
    ['cream', box(7.8, 5, 8.4, 11)],
    ['accentLine', 'M12 8.7v3.6M10.2 10.5h3.6'],
    ['spot', circle(12, 19, 1.1)],
  ],
  travel: [
    ['line', 'M9 7V3.5h6V7M7 19v2M17 19v2'],
    ['fill', box(3, 7, 18, 12, 2.5)],
    ['accent', 'M3 11.3h18v3.4H3z'],
  ],
  watches: [
    ['dot', 'M9 1.5h6L16 7H8zM8 17h8l-1 5.5H9z'],
    ['fill', circle(12, 12, 6.3)],
    ['accentLine', 'M12 8.7V12l2.4 1.6'],
  ],
  bag: [
    ['fill', 'M5 8h14l1 13H4z'],
    ['line', 'M8.5 10.5v-4a3.5 3.5 0 0 1 7 0v4'],
    ['spot', circle(12, 15.5, 2.1)],
  ],
  bestseller: [
    ['fill', 'M12 2.5l3 6.2 6.7.9-4.9 4.7 1.2 6.7-6-3.2L6 21l1.2-6.7-4.9-4.7L9 8.7z'],
    ['spot', circle(12, 12.5, 2.3)],
  ],
  newarrival: [
    [
      'accent',
      'M12 2l2.8 2.6 3.8.3.6 3.8L22 12l-2.8 3.3-.6 3.8-3.8.3L12 22l-2.8-2.6-3.8-.3-.6-3.8L2 12l2.8-3.3.6-3.8 3.8-.3z',
    ],
    ['fillLine', 'M8.3 12.2l2.6 2.6 4.8-5.2'],
  ],
  christmas: [
    ['accent', 'M10.2 18h3.6v4h-3.6z'],
    ['fill', 'M12 2l5.5 8H15l5.5 8h-17L9 10H6.5z'],
    ['spot', circle(12.3, 8.2, 1.2) + circle(10.4, 14.6, 1.4)],
  ],
} satisfies Record<string, Shape[]>;

/**
 * Follows the entries above, so a new drawing is a valid key at once and a removed one fails the
 * type check wherever it is still named. No rule in `categoryIconKey` leads to "bestseller",
 * "newarrival" or "christmas"; `CategoryIcon` draws these through its `icon`.
 */
export type DrawingKey = keyof typeof SHAPES;

/** Each on a 24 by 24 grid, back to front. */
export const DRAWINGS: Record<DrawingKey, Shape[]> = SHAPES;

/**
 * Looks at own keys alone: with `in`, a name such as "constructor" would pass and `Drawing` would
 * be handed something that is not a list of shapes. The case must match, so "Books" is refused and
 * `CategoryIcon` draws the bag.
 */
export const isDrawingKey = (key: string): key is DrawingKey => Object.hasOwn(DRAWINGS, key);

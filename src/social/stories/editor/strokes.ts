import { chunk, clamp } from 'es-toolkit';

export type DrawTool = 'pen' | 'marker' | 'neon' | 'eraser';

export interface DrawStroke {
  id: string;
  /** Any but "marker" and "neon" draws as the pen. */
  tool: string;
  color: string;
  /** The width, as a fraction of the canvas width. */
  size: number;
  /** x0, y0, x1, y1, … as fractions of the canvas. */
  pts: number[];
}

export interface CanvasSize {
  width: number;
  height: number;
}

/** A touch, in pixels from the canvas's corner. */
export interface Point {
  x: number;
  y: number;
}

export const DRAW_COLORS = [
  '#FFFFFF',
  '#0B0B0B',
  '#E90019',
  '#FF6A00',
  '#FABE00',
  '#2ECC71',
  '#00B3FF',
  '#3D5AFE',
  '#A64DFF',
  '#FF4FA3',
] as const;

const MIN_STEP_PX = 2;
/** As a fraction of the canvas width. */
const ERASER_REACH = 0.035;

const toPixels = (pts: readonly number[], { width, height }: CanvasSize): Point[] =>
  chunk(pts, 2).map(([x = 0, y = 0]) => ({ x: x * width, y: y * height }));

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

export const keepInside = ({ x, y }: Point, { width, height }: CanvasSize): Point => ({
  x: clamp(x, 0, width),
  y: clamp(y, 0, height),
});

export function startStroke(
  pen: Pick<DrawStroke, 'tool' | 'color' | 'size'>,
  { x, y }: Point,
  { width, height }: CanvasSize,
): DrawStroke {
  return {
    id: `st-${Date.now()}-${Math.round(Math.random() * 10_000)}`,
    ...pen,
    pts: [x / width, y / height],
  };
}

/** The same stroke when the finger has hardly moved. */
export function extendStroke(stroke: DrawStroke, touch: Point, canvas: CanvasSize): DrawStroke {
  const [last] = toPixels(stroke.pts.slice(-2), canvas);
  if (last && distance(last, touch) < MIN_STEP_PX) return stroke;
  return { ...stroke, pts: [...stroke.pts, touch.x / canvas.width, touch.y / canvas.height] };
}

/** The strokes that have no point near the touch. */
export const eraseAt = (strokes: readonly DrawStroke[], touch: Point, canvas: CanvasSize) =>
  strokes.filter(({ pts }) =>
    toPixels(pts, canvas).every((point) => distance(point, touch) >= ERASER_REACH * canvas.width),
  );

/** A smooth SVG path through the points. A single point becomes a tiny segment, which its caps turn into a dot. */
export function strokePath(pts: readonly number[], width: number, height: number): string {
  const [first, ...rest] = toPixels(pts, { width, height });
  if (!first) return '';
  const segments = rest.map(({ x, y }, index) => {
    const next = rest[index + 1];
    return next ? `Q${x} ${y} ${(x + next.x) / 2} ${(y + next.y) / 2}` : `L${x} ${y}`;
  });
  return `M${first.x} ${first.y} ${segments.join(' ') || `L${first.x + 0.1} ${first.y + 0.1}`}`;
}

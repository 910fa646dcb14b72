/** The arithmetic of a zoomed picture, along one axis. Offsets are measured from the centre of the frame. */

/** Keeps a picture that is zoomed to `scale` from being moved past its edges. */
export function clampOffset(offset: number, size: number, scale: number): number {
  'worklet';
  const limit = (size * scale - size) / 2;
  return Math.min(limit, Math.max(-limit, offset));
}

/** The offset that keeps the point at `focus` in its place while the picture grows by `factor`. */
export function offsetAround(focus: number, offset: number, factor: number): number {
  'worklet';
  return focus - (focus - offset) * factor;
}

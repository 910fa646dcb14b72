/** Scales a size down, never up, to fit the limits. */
export function fitWithin(
  { width, height }: { width: number; height: number },
  maxWidth = Infinity,
  maxHeight = Infinity,
) {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

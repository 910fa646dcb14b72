/**
 * Writes a hex colour as `rgba()`. Three digits are doubled first, so "#abc" becomes "aabbcc" and
 * gives 170, 187, 204; digits after the sixth are ignored.
 */
export function hexToRgba(hex: string, alpha = 1): string {
  const given = hex.replace('#', '');
  const digits = given.length === 3 ? given.replace(/./g, '$&$&') : given;
  const channels = [0, 2, 4].map((start) => parseInt(digits.slice(start, start + 2), 16));
  return `rgba(${channels.join(', ')}, ${alpha})`;
}

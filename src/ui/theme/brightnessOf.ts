/** How bright a "#RRGGBB" colour looks, from 0 to 255. Anything shorter counts as black. */
export function brightnessOf(color: string): number {
  const digits = color.replace('#', '');
  if (digits.length < 6) return 0;
  const channel = (at: number) => parseInt(digits.slice(at, at + 2), 16);
  return (299 * channel(0) + 587 * channel(2) + 114 * channel(4)) / 1000;
}

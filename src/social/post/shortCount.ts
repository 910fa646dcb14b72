const LARGEST_IN_FULL = 9999;

/** A count beside an icon over media: "12k" for a large one, and nothing for none. */
export function shortCount(count = 0): string {
  if (count > LARGEST_IN_FULL) return `${Math.floor(count / 1000)}k`;
  return count > 0 ? String(count) : '';
}

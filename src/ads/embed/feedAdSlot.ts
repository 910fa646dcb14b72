const FIRST_INDEX = 2;
const EVERY = 5;

/** The ad slot that follows a list's item, if any. A very short list gets one at its end. */
export function feedAdSlot(index: number, length: number): number | null {
  if (length <= FIRST_INDEX) return index === length - 1 ? 0 : null;
  return index % EVERY === FIRST_INDEX ? (index - FIRST_INDEX) / EVERY : null;
}

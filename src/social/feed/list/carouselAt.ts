const CAROUSEL_EVERY = 12;
const CAROUSELS = { people: { first: 1, shift: 3 }, reels: { first: 7, shift: 2 } };

/** The items of the carousel that is due under a post. Each later one starts further on. */
export function carouselAt<Item>(
  kind: keyof typeof CAROUSELS,
  index: number,
  items: Item[],
): Item[] | undefined {
  const { first, shift } = CAROUSELS[kind];
  if (items.length === 0 || index % CAROUSEL_EVERY !== first) return undefined;
  const start = (Math.floor(index / CAROUSEL_EVERY) * shift) % items.length;
  return [...items.slice(start), ...items.slice(0, start)];
}

/** Of a page that is read again: what has moved up into it, behind all that is known by now. */
export function beyondKnown<Item>(
  page: Item[],
  known: readonly Item[],
  idOf: (item: Item) => string,
): Item[] {
  const ids = new Set(known.map(idOf));
  return page.slice(page.findLastIndex((item) => ids.has(idOf(item))) + 1);
}

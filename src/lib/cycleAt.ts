/** The item at a position in a list that repeats without end. */
export const cycleAt = <Items extends readonly [unknown, ...unknown[]]>(
  items: Items,
  position: number,
): Items[number] => items[position % items.length] ?? items[0];

/** The item at a position in a list that repeats without end. */
export const cycleAt = <Item>(items: readonly [Item, ...Item[]], position: number): Item =>
  items[position % items.length] ?? items[0];

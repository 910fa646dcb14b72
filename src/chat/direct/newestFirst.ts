/*
 * Sorts into a new array, latest first, counting an item without a time as 1970.
 */
import { orderBy } from 'es-toolkit';

export function newestFirst<Item extends object>(
  items: Item[],
  timeOf: (item: Item) => Date | undefined,
): Item[] {
  return orderBy(items, [(item) => timeOf(item)?.getTime() ?? 0], ['desc']);
}

import { createHash } from 'node:crypto';

/** The item at `index`, going round the list as often as needed. */
export function cycle<T>(items: readonly T[], index: number): T {
  const item = items[index % items.length];
  if (item === undefined) throw new Error('There is nothing to pick from.');
  return item;
}

/** A whole number from `min` to `max` that looks random and is the same for the same key. */
export function scatter(key: string | number, min: number, max: number): number {
  return min + (createHash('md5').update(String(key)).digest().readUInt32BE() % (max - min + 1));
}

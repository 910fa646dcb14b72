import { chunk, range } from 'es-toolkit';

/** The indices of a stage's spheres, shelf by shelf. */
export function shelfRows(spheres: number): number[][] {
  const count = Math.max(0, Math.floor(spheres));
  if (count === 0) return [];
  const rows = count <= 4 ? 1 : count <= 8 ? 2 : 3;
  return chunk(range(count), Math.ceil(count / rows));
}

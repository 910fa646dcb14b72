import { CITIES } from './places.ts';

// An invented world, worked out from the coordinates alone. A point is given in parts of the whole map,
// from 0 to 1, so that a feature lies in the same spot at every zoom level and joins across tiles.

const SHORE = 0.42;
const COARSEST = 4;

function mix(seed: number): number {
  let mixed = Math.imul(seed ^ (seed >>> 16), 0x45_d9_f3_b);
  mixed = Math.imul(mixed ^ (mixed >>> 16), 0x45_d9_f3_b);
  return (mixed ^ (mixed >>> 16)) >>> 0;
}

/** From 0 to 1, the same for the same corner. Columns join at the date line. */
export function chance(level: number, column: number, row: number, salt = 0): number {
  const side = 2 ** level;
  const wrapped = ((column % side) + side) % side;
  return mix(mix(mix(level * 31 + salt) + wrapped) + row) / 0xff_ff_ff_ff;
}

const ease = (share: number) => share * share * (3 - 2 * share);

function smooth(level: number, x: number, y: number, salt: number): number {
  const side = 2 ** level;
  const [column, row] = [Math.floor(x * side), Math.floor(y * side)];
  const [across, down] = [ease(x * side - column), ease(y * side - row)];
  const along = (at: number) =>
    chance(level, column, at, salt) * (1 - across) + chance(level, column + 1, at, salt) * across;
  return along(row) * (1 - down) + along(row + 1) * down;
}

export function toMap({ lat, lng }: { lat: number; lng: number }) {
  const sine = Math.sin((lat * Math.PI) / 180);
  return { x: (lng + 180) / 360, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

const TOWNS = CITIES.map(toMap);

/** From 1 in the centre of a seeded city down to 0. */
function townPull(x: number, y: number, reach: number): number {
  const nearest = Math.min(...TOWNS.map((town) => Math.hypot(town.x - x, town.y - y)));
  return Math.exp(-((nearest / reach) ** 2));
}

function sum(x: number, y: number, { from, to, salt }: { from: number; to: number; salt: number }): number {
  let [total, most, weight] = [0, 0, 1];
  for (let level = from; level <= to; level += 1) {
    total += smooth(level, x, y, salt) * weight;
    most += weight;
    weight *= 0.55;
  }
  return total / most;
}

/** Above 0 on land. */
export const heightAt = (x: number, y: number, zoom: number) =>
  sum(x, y, { from: COARSEST, to: Math.min(zoom + 3, 17), salt: 1 }) - SHORE + townPull(x, y, 0.0012) * 0.5;

/** Above 0 where it is built up. */
export const townAt = (x: number, y: number, zoom: number) =>
  sum(x, y, { from: 8, to: Math.min(zoom + 3, 15), salt: 2 }) - 0.64 + townPull(x, y, 0.0004) * 0.5;

/** Above 0 in woods and parks. */
export const woodAt = (x: number, y: number, zoom: number) =>
  sum(x, y, { from: 7, to: Math.min(zoom + 3, 17), salt: 3 }) - 0.6;

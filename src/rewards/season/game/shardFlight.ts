import { range } from 'es-toolkit';

const SHARDS = 12;

export interface ShardFlight {
  /** Where it ends, from the middle of the sphere. */
  x: number;
  y: number;
  turnDeg: number;
  size: number;
}

/** How the fragments of a sphere fly. Each sphere bursts in its own way, and always in the same. */
export const shardFlights = (sphere: number, size: number): ShardFlight[] =>
  range(SHARDS).map((shard) => {
    const angle = (shard / SHARDS) * 2 * Math.PI + ((sphere * 37 + shard * 13) % 10) / 20;
    const distance = size * (0.45 + ((shard * 7 + sphere * 3) % 5) / 10);
    return {
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance - 0.25 * size,
      turnDeg: (180 + ((shard * 47) % 260)) * (shard % 2 === 1 ? 1 : -1),
      size: Math.max(8, 0.13 * size + (((shard * 5) % 4) / 40) * size),
    };
  });

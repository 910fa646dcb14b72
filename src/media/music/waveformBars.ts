import { range } from 'es-toolkit';

function mulberry32(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Levels from 0.12 to 1 that look like music. They are made up, but always the same for a track. */
export function waveformBars(trackId: number, count: number): number[] {
  const draw = mulberry32((trackId * 2654435761) >>> 0 || 1);
  const phase = draw() * 2 * Math.PI;
  let level = 0.5;
  return range(count).map((index) => {
    const swell = 0.45 * Math.abs(Math.sin(index / 37 + phase));
    const beat = index % 4 === 0 ? 0.15 : 0;
    level = 0.35 * level + 0.65 * Math.min(1, (0.25 + 0.75 * draw()) * (0.55 + swell) + beat);
    return Math.max(0.12, level);
  });
}

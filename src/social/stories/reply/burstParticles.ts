/*
 * Makes the random particles of a burst and appends them to a list without changing the old one.
 * ReactionBurst keeps that list in its state and animates each particle from these values.
 */
import { random, range } from 'es-toolkit';

const PER_BURST = 16;
/**
 * With the 16 new ones, at most 64 particles are alive after a burst.
 */
const OLDER_KEPT = 48;

export interface Particle {
  id: string;
  emoji: string;
  x: number;
  y: number;
  dx: number;
  dy: number;
  degrees: number;
  size: number;
  delayMs: number;
  durationMs: number;
}

function particleOf(emoji: string, origin: { x: number; y: number }, number: number): Particle {
  // On a screen y grows downwards, so negative angles point up. Number 0 aims at -160 degrees and
  // number 15 at -20, each shifted by up to 8.
  const angle = ((-160 + (140 * number) / (PER_BURST - 1) + random(-8, 8)) * Math.PI) / 180;
  const distance = random(120, 340);
  return {
    ...origin,
    id: `${Date.now()}-${number}-${Math.random()}`,
    emoji,
    dx: Math.cos(angle) * distance,
    dy: Math.sin(angle) * distance - random(80, 200),
    degrees: random(-30, 30),
    size: random(22, 44),
    delayMs: random(120),
    durationMs: random(1100, 1600),
  };
}

/** Adds an upward fan of one emoji. The oldest particles make room, so that rapid taps stay cheap. */
export const withBurst = (live: readonly Particle[], emoji: string, origin: { x: number; y: number }) => [
  ...live.slice(-OLDER_KEPT),
  ...range(PER_BURST).map((number) => particleOf(emoji, origin, number)),
];

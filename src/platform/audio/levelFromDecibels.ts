import { clamp } from 'es-toolkit';

const SILENCE_DB = -60;

export const LEVEL_INTERVAL_MS = 100;

/** A microphone's peak as a level from 0 (silence) to 1 (full scale). */
export const levelFromDecibels = (decibels = SILENCE_DB): number => clamp(1 - decibels / SILENCE_DB, 0, 1);

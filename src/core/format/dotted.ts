import { compact } from 'es-toolkit';

/** "Jazz · 3:20": the pieces that are there, on one line. */
export const dotted = (...pieces: (string | number | false | null | undefined)[]): string =>
  compact(pieces).join(' · ');

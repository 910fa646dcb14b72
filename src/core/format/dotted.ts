import { compact } from 'es-toolkit';

import { direction } from '@/platform/direction';

const DOT = ' · ';
/** A letter, or the mark that an Arabic phone puts into its dates and amounts. */
const FROM_THE_RIGHT = /[\u0590-\u08FF\u200F]/;

/**
 * "Jazz · 3:20": the pieces that are there, on one line. They stand in the order of the app's language, and each keeps its
 * own direction: a line that begins with a Latin name, or with the date of an Arabic phone, would turn the others around.
 */
export function dotted(...pieces: (string | number | false | null | undefined)[]): string {
  const shown = compact(pieces);
  const line = shown.join(DOT);
  return shown.length > 1 && FROM_THE_RIGHT.test(line)
    ? `${direction.isRTL ? '\u200F' : '\u200E'}${shown.map((piece) => `\u2068${piece}\u2069`).join(DOT)}`
    : line;
}

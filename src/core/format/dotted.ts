import { compact } from 'es-toolkit';

import { ARABIC_LETTER } from '@/i18n/isolateHandles';
import { direction } from '@/platform/direction';

const DOT = ' · ';

/**
 * "Jazz · 3:20": the pieces that are there, on one line. In Arabic each keeps its own direction: a
 * line that begins with a Latin name would put the words of the next piece out of order.
 */
export function dotted(...pieces: (string | number | false | null | undefined)[]): string {
  const shown = compact(pieces);
  const line = shown.join(DOT);
  return direction.isRTL && shown.length > 1 && ARABIC_LETTER.test(line)
    ? `\u200F${shown.map((piece) => `\u2068${piece}\u2069`).join(DOT)}`
    : line;
}

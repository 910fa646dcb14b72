export const ARABIC_LETTER = /[\u0621-\u064A]/;
const SIGNED = /\B(?:@(?:\{+\w+\}+|[\w.-]*\w)|\+\{+\w+\}+%?)/g;

/**
 * Keeps each "@name", "@{placeholder}" and "+{placeholder}%" of an Arabic text left to right. Without the isolate the
 * sign takes the direction of the sentence and is drawn as "name@" and "10%+".
 */
export function isolateHandles(text: string): string {
  return ARABIC_LETTER.test(text) ? text.replace(SIGNED, '\u2066$&\u2069') : text;
}

export const ARABIC_LETTER = /[\u0621-\u064A]/;
const HANDLE = /\B@(?:\{+\w+\}+|[\w.-]*\w)/g;

/**
 * Keeps each "@name" or "@{placeholder}" of an Arabic text left to right. Without the isolate the
 * "@" takes the direction of the sentence and is drawn as "name@".
 */
export function isolateHandles(text: string): string {
  return ARABIC_LETTER.test(text) ? text.replace(HANDLE, '\u2066$&\u2069') : text;
}

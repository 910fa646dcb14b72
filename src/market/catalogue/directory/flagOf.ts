const REGIONAL_INDICATOR_A = 0x1f1e6;
const LETTER_A = 65;

/** The flag emoji of a two-letter country code, else the empty text. */
export function flagOf(code: string | null | undefined): string {
  const letters = code?.toUpperCase() ?? '';
  if (!/^[A-Z]{2}$/.test(letters)) return '';
  return letters.replaceAll(/./g, (letter) =>
    String.fromCodePoint(REGIONAL_INDICATOR_A + letter.charCodeAt(0) - LETTER_A),
  );
}

export const withFlag = (code: string | undefined, text: string) => `${flagOf(code)} ${text}`.trim();

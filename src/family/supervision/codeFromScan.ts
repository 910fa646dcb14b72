const CODE_PARAMETER = /[?&]code=([A-Za-z\d-]{6,14})/;
export const MAX_CODE_LENGTH = 12;

/** Shorter ones are no codes. */
export const MIN_CODE_LENGTH = 6;

/** The code in a scanned QR text, which is a link that holds it, or the code alone. */
export function codeFromScan(text: string | null | undefined): string {
  const scanned = text?.trim() ?? '';
  const code = CODE_PARAMETER.exec(scanned)?.[1] ?? scanned;
  return code
    .toUpperCase()
    .replace(/[^A-Z\d]/g, '')
    .slice(0, MAX_CODE_LENGTH);
}

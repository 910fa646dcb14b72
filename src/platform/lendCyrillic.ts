/** Gives a face without Cyrillic letters those of a sans-serif system font. Android does so by itself. */
export function lendCyrillic(_face: string): void {}

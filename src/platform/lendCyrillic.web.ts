const REGULAR = ['Roboto', 'Arial', 'Liberation Sans'];
const BOLD = REGULAR.map((name) => `${name} Bold`);

// Left alone, the browser takes the missing letters from its default font, which has serifs.
export function lendCyrillic(face: string): void {
  const source = (/Bold|Anton/.test(face) ? BOLD : REGULAR).map((name) => `local("${name}")`).join();
  document.fonts.add(new FontFace(face, source, { unicodeRange: 'U+0400-04FF' }));
}

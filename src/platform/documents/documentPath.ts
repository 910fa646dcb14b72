/** Joins collection names and ids, and refuses an id that would lead to another document. */
export function documentPath(...segments: (string | number)[]): string {
  const unsafe = segments.map(String).find((segment) => /^\.{0,2}$|\//.test(segment));
  if (unsafe !== undefined) throw new Error(`"${unsafe}" cannot be part of a document path`);
  return segments.join('/');
}

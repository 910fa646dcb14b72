/** The form in which the colour tables are keyed: upper case, without blanks. */
export function colorKey(color: unknown): string {
  return typeof color === 'string' ? color.replace(/\s/g, '').toUpperCase() : '';
}

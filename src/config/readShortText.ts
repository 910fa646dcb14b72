/** A text without its outer blanks, unless that leaves nothing or more than `maxLength` characters. */
export function readShortText(value: unknown, maxLength: number): string | undefined {
  const text = typeof value === 'string' ? value.trim() : '';
  return text !== '' && text.length <= maxLength ? text : undefined;
}

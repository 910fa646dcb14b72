/** The name of a country's two-letter code in a language, or `undefined` when the browser knows none. */
export function regionName(code: string, language: string): string | undefined {
  try {
    return new Intl.DisplayNames([language], { type: 'region' }).of(code);
  } catch {
    return undefined;
  }
}

import { countries } from 'countries-list';

const ENGLISH: Partial<Record<string, { name: string }>> = countries;

/** @provisional A country's name in a locale, else in English. It takes a code only, not a name. */
export function countryLabel(code: string, locale: string): string {
  try {
    return new Intl.DisplayNames([locale], { type: 'region' }).of(code) ?? code;
  } catch {
    // Hermes has no `DisplayNames`.
    return ENGLISH[code]?.name ?? code;
  }
}

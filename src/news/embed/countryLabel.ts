import { toServerLang } from '@/i18n/languages';
import { ENGLISH_NAMES, toIso2 } from '@/news/countries/toIso2';
import { regionName } from '@/platform/regionNames';

/** A country's name in an app language, of its code or of one of its names. */
export function countryLabel(country: string | null | undefined, language: string): string {
  if (!country) return '';
  const code = toIso2(country) ?? country;
  const name = /^[A-Z]{2}$/.test(code) ? regionName(code, toServerLang(language)) : undefined;
  return name && name !== code ? name : (ENGLISH_NAMES.get(code) ?? code);
}

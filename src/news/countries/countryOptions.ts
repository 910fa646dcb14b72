import { memoize } from 'es-toolkit';

import { alphabetical } from '@/core/format/intl';
import { toServerLang } from '@/i18n/languages';
import { matcherFor } from '@/lib/matcherFor';
import { countryLabel } from '@/news/embed/countryLabel';

import { CORVNEWS_COUNTRIES, ENGLISH_NAMES, latinKey } from './toIso2';

export interface CountryOption {
  code: string;
  name: string;
}

/** Every country in the order of its name in a language. */
export const countryOptions = memoize((language: string): CountryOption[] => {
  const compare = alphabetical(toServerLang(language));
  return CORVNEWS_COUNTRIES.map(({ code }) => ({ code, name: countryLabel(code, language) })).sort((a, b) =>
    compare(a.name, b.name),
  );
});

/** Finds a country by its shown name, its English name or its code. */
export function matchCountry({ code, name }: CountryOption, query: string): boolean {
  const key = latinKey(query);
  // A query in another script has no Latin letter to look for.
  if (!key) return !/\p{L}/u.test(query) || matcherFor(query)(name);
  return (
    latinKey(name).includes(key) || latinKey(ENGLISH_NAMES.get(code) ?? '').includes(key) || code === key
  );
}

/*
 * Finds countries by code or name in a list that is built and sorted by English name once, when
 * the module loads.
 */
import { countries } from 'countries-list';
import { sortBy } from 'es-toolkit';

import { matcherFor } from '@/lib/matcherFor';
import { countryLabel } from '@/news/embed/countryLabel';

/**
 * Applied after filtering, so these are the first eight matches in order of the English name.
 */
const MAX_RESULTS = 8;

const COUNTRIES = sortBy(
  Object.entries(countries).map(([code, { name }]) => ({ code, name })),
  ['name'],
);

/**
 * A code that is not in the list gives an empty string instead of a label.
 */
export const countryName = (code: string, language: string) =>
  COUNTRIES.some((country) => country.code === code) ? countryLabel(code, language) : '';

/** Found by the code, or by a piece of the English or the shown name. */
export function findCountries(query: string, language: string) {
  const wanted = query.trim();
  // A blank query finds nothing, rather than the first eight countries.
  if (!wanted) return [];
  const fits = matcherFor(wanted);
  // The code must match whole, in either case: "it" finds IT by its code, besides whatever the
  // names match.
  return COUNTRIES.map(({ code, name }) => ({ code, name, shown: countryLabel(code, language) }))
    .filter(({ code, name, shown }) => code === wanted.toUpperCase() || fits(name, shown))
    .slice(0, MAX_RESULTS);
}

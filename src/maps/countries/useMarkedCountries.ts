/*
 * Joins the store's countries with marks that live only in the component, and starts these anew
 * when their source changes.
 */
import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import type { Country } from '@/core/store/slices/AppState';
import { useAppSelector } from '@/core/store/useAppSelector';

const NONE: readonly string[] = [];

/**
 * Marks go by name here, while `toggle` goes by id. Each country is copied, so the store's objects
 * stay untouched.
 */
const markAll = (countries: readonly Country[], names: readonly string[]) =>
  countries.map((country) => ({ ...country, isSelected: names.includes(country.name) }));

export type MarkedCountry = ReturnType<typeof markAll>[number];

/** The shared country list with marks of its own, which start from `names`. */
export function useMarkedCountries(names = NONE) {
  const countries = useAppSelector(({ appReducer }) => appReducer.countryList);
  const [held, setHeld] = useState({ countries, names, list: markAll(countries, names) });
  // Setting state while rendering makes React render again at once, before the children see the
  // outdated list. The new `countries` and `names` are kept with it, or this would loop.
  if (held.countries !== countries || !isEqual(held.names, names))
    setHeld({ countries, names, list: markAll(countries, names) });

  const toggle = (id: Country['id']) =>
    setHeld({
      ...held,
      list: held.list.map((country) =>
        country.id === id ? { ...country, isSelected: !country.isSelected } : country,
      ),
    });
  return { list: held.list, toggle };
}

import { App } from '@/core/api/App';
import { mainApi } from '@/core/http/apiClient';
import { getCountryData } from '@/core/store/slices/appActions';
import type { Country } from '@/core/store/slices/AppState';
import { store } from '@/core/store/store';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

const SAVE_TIMEOUT_MS = 20_000;

// The address forms share the list, so the members that they read are kept.
function readCountry(value: unknown): Country | undefined {
  const row = readRecord(value);
  const id = readNumber(row.id);
  const name = readText(row.name);
  return id !== undefined && name ? { ...row, id, name } : undefined;
}

/** The state store's list, which is filled first when it is empty. */
export async function loadCountries(): Promise<Country[]> {
  const known = readList(store.getState().appReducer.countryList, readCountry);
  if (known.length > 0) return known;

  const countries = readList(unwrapData(await App.country()), readCountry);
  store.dispatch(getCountryData(countries));
  return countries;
}

/** Answers the id that was saved. */
export async function saveCountry(country: string): Promise<string> {
  const answer = await mainApi.put('user/me/country', { country }, { timeoutMs: SAVE_TIMEOUT_MS });
  return readId(readRecord(unwrapData(answer)).country) ?? country;
}

/*
 * Loads the countries and reads each raw entry into a typed country that carries its own list of
 * regions. An entry without an id or a name reads as undefined. Codes come out in upper case, so
 * "it" becomes "IT".
 */
import { loadCountries } from '@/core/user/countryApi';
import { readList, readRecord, readTexts } from '@/lib/read';

export interface Region {
  id: string;
  name: string;
  code: string;
}

export interface CountryRecord extends Region {
  State: Region[];
}

function readRegion(value: unknown): Region | undefined {
  const { id, name, code } = readTexts(value, ['id', 'name', 'code']);
  return id && name ? { id, name, code: code.toUpperCase() } : undefined;
}

function readCountry(value: unknown): CountryRecord | undefined {
  const country = readRegion(value);
  return country && { ...country, State: readList(readRecord(value).State, readRegion) };
}

export const fetchCountries = async () => readList(await loadCountries(), readCountry);

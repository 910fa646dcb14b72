/*
 * Builds the country tables once, when the module loads, and turns loose input into a two-letter
 * code with them. Two letters are checked as a code; other text is reduced to its bare Latin
 * letters and looked up among three-letter codes, English names and aliases.
 */
import { getCountryDataList } from 'countries-list';

/**
 * Names are separated by spaces and must already have the form that latinKey gives, since they are
 * looked up by it. A name of several words is therefore written as one: REGNOUNITO.
 */
const ALIASES: Record<string, string> = {
  IT: 'ITALIA ITALIE',
  UA: 'UCRAINA UCRANIA',
  GB: 'UK GREATBRITAIN REGNOUNITO',
  US: 'USA UNITEDSTATESOFAMERICA STATIUNITI ESTADOSUNIDOS ETATSUNIS',
  ES: 'SPAGNA ESPANA ESPAGNE',
  FR: 'FRANCIA',
  DE: 'GERMANIA DEUTSCHLAND ALEMANIA ALLEMAGNE',
  CH: 'SVIZZERA SUISSE SCHWEIZ',
  RU: 'RUSSIAN RUSSIANFEDERATION RUSIA RUSSIE',
  SV: 'ELSALVADOR',
  BR: 'BRASILE BRASIL',
  MX: 'MESSICO',
  CN: 'CINA',
  JP: 'GIAPPONE',
  TR: 'TURCHIA TURKEY TURKIYE',
  GR: 'GRECIA',
  PL: 'POLONIA',
  RO: 'ROMANIA',
  NL: 'OLANDA NETHERLANDS PAESIBASSI',
  BE: 'BELGIO',
  PT: 'PORTOGALLO',
  AT: 'AUSTRIA',
  KR: 'SOUTHKOREA',
  KP: 'NORTHKOREA',
  IR: 'IRAN',
  SY: 'SIRIA',
  PS: 'PALESTINA',
  IL: 'ISRAELE',
  EG: 'EGITTO',
  VN: 'VIETNAM',
};

/** The countries that news can be about. */
export const CORVNEWS_COUNTRIES = getCountryDataList().map(({ iso2, iso3, name }) => ({
  code: iso2 as string,
  otherCode: iso3,
  name,
}));

export const ENGLISH_NAMES: ReadonlyMap<string, string> = new Map(
  CORVNEWS_COUNTRIES.map(({ code, name }) => [code, name]),
);

/** A text's letters A to Z alone: "Côte d'Ivoire" gives "COTEDIVOIRE". */
export const latinKey = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toUpperCase()
    .replace(/[^A-Z]/g, '');

/**
 * Aliases come last because a later entry of a Map replaces an earlier one with the same key.
 */
const codesByName: ReadonlyMap<string, string> = new Map([
  ...CORVNEWS_COUNTRIES.flatMap(({ code, otherCode, name }): [string, string][] => [
    [otherCode, code],
    [latinKey(name), code],
  ]),
  ...Object.entries(ALIASES).flatMap(([code, names]) =>
    names.split(' ').map((name): [string, string] => [name, code]),
  ),
]);

/** The two-letter code of a country given as a code or by a name. */
export function toIso2(value: unknown): string | null {
  if (typeof value !== 'string') return null;
  const text = value.trim();
  const code = text.toUpperCase();
  // Two letters are only ever read as a code, never as a name, which is why UK needs its own line
  // below. "U.K." is not two letters, so it reaches GB through the alias.
  if (!/^[A-Z]{2}$/.test(code)) return codesByName.get(latinKey(text)) ?? null;
  if (code === 'UK') return 'GB';
  return ENGLISH_NAMES.has(code) ? code : null;
}

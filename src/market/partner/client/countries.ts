import { toServerLang } from '@/i18n/languages';
import { lookUp } from '@/i18n/lookUp';
import { deviceCountry as countryOfDevice } from '@/money/region/regionStore';

/** Each country in its own language, for phones that have no localised names. */
const EUROPEAN = {
  IT: 'Italia',
  FR: 'France',
  DE: 'Deutschland',
  ES: 'España',
  PT: 'Portugal',
  NL: 'Nederland',
  BE: 'Belgique',
  LU: 'Luxembourg',
  AT: 'Österreich',
  CH: 'Schweiz',
  IE: 'Ireland',
  GB: 'United Kingdom',
  DK: 'Danmark',
  SE: 'Sverige',
  NO: 'Norge',
  FI: 'Suomi',
  IS: 'Ísland',
  PL: 'Polska',
  CZ: 'Česko',
  SK: 'Slovensko',
  HU: 'Magyarország',
  SI: 'Slovenija',
  HR: 'Hrvatska',
  RO: 'România',
  BG: 'България',
  GR: 'Ελλάδα',
  CY: 'Κύπρος',
  MT: 'Malta',
  EE: 'Eesti',
  LV: 'Latvija',
  LT: 'Lietuva',
} as const;

const OVERSEAS = {
  AE: 'UAE',
  AR: 'Argentina',
  AU: 'Australia',
  BR: 'Brasil',
  CA: 'Canada',
  CL: 'Chile',
  CN: '中国',
  CO: 'Colombia',
  EG: 'Egypt',
  HK: 'Hong Kong',
  ID: 'Indonesia',
  IL: 'Israel',
  IN: 'India',
  JP: '日本',
  KR: '대한민국',
  MA: 'Maroc',
  MX: 'México',
  MY: 'Malaysia',
  NG: 'Nigeria',
  NZ: 'New Zealand',
  PE: 'Perú',
  PH: 'Philippines',
  PK: 'Pakistan',
  QA: 'Qatar',
  SA: 'Saudi Arabia',
  SG: 'Singapore',
  TH: 'Thailand',
  TR: 'Türkiye',
  TW: 'Taiwan',
  UA: 'Україна',
  US: 'United States',
  VN: 'Việt Nam',
  ZA: 'South Africa',
} as const;

export const EUROPE = Object.keys(EUROPEAN);
export const WORLD = Object.keys(OVERSEAS);

/** In the given language, else as the country calls itself. */
export function countryName(code: string, language?: string): string {
  return localisedName(code, language) ?? lookUp({ ...EUROPEAN, ...OVERSEAS }, code) ?? code;
}

function localisedName(code: string, language?: string): string | undefined {
  try {
    const locales = language ? [toServerLang(language)] : undefined;
    return new Intl.DisplayNames(locales, { type: 'region', fallback: 'none' }).of(code);
  } catch {
    // Hermes has no `DisplayNames`.
    return undefined;
  }
}

/** The outside shops are searched for one country, so there must be one. */
export const deviceCountry = () => countryOfDevice() ?? 'IT';

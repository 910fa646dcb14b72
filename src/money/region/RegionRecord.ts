import { readNumber, readRecord, readText } from '@/lib/read';

export interface RegionRecord {
  region: string;
  /** "EUR" or "USD": the currency in which prices are shown. */
  currency: string;
  country: string | null;
  /** "device" when the phone's locale decided, "location" when its position did. */
  source: string;
  updatedAt: number;
}

// All of Europe sees euro, also the countries with a currency of their own.
const EUROPE = new Set(
  `AD AL AT AX BA BE BG BY CH CY CZ DE DK EE ES FI FO FR GB GG GI GR HR HU IE IM
   IS IT JE LI LT LU LV MC MD ME MK MT NL NO PL PT RO RS SE SI SK SM UA VA XK`.split(/\s+/),
);

export function fromCountry(country: string | null, source: string): RegionRecord {
  const place = EUROPE.has(country ?? '')
    ? { region: 'EU', currency: 'EUR' }
    : { region: 'OTHER', currency: 'USD' };
  return { ...place, country, source, updatedAt: Date.now() };
}

export function readRegion(value: unknown): RegionRecord | undefined {
  const record = readRecord(value);
  const currency = readText(record.currency);
  if (!currency) return undefined;
  return {
    region: readText(record.region) ?? '',
    currency,
    country: readText(record.country) ?? null,
    source: readText(record.source) ?? '',
    updatedAt: readNumber(record.updatedAt) ?? 0,
  };
}

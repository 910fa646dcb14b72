import {
  isRecord,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
  readTexts,
  unwrapData,
} from '@/lib/read';
import { readStore, type StoreRecord } from '@/market/store/StoreRecord';

/** What a parcel costs, in dollars. */
interface Estimate {
  zoneLabel: string;
  from: number;
  perKg1: number;
  perKg5: number;
}

export interface ZoneCountry {
  id: string;
  country: string;
  /** Only this region of it, when there is one. */
  state: string;
  estimate?: Estimate;
}

/** Countries that a store delivers to. */
export interface ShippingZone {
  id: string;
  /** Of the profile that it belongs to. */
  name: string;
  storeId: string;
  countries: ZoneCountry[];
}

/** What parcels cost by weight and by zone, in dollars. */
export interface RateTable {
  /** Weights in kilograms. */
  bands: number[];
  rows: { name: string; prices: number[] }[];
}

export interface ProfileStore extends StoreRecord {
  /** How many areas it delivers to. */
  shippingAreas?: number;
}

const readProfileStore = (value: unknown): ProfileStore | undefined => {
  const store = readStore(value);
  return store && !store.isDeleted
    ? { ...store, shippingAreas: readNumber(readRecord(value).shippingAreas) }
    : undefined;
};

export function readShippingProfiles(answer: unknown) {
  const { customShippingStores, dhlStores } = readRecord(unwrapData(answer));
  return {
    profiles: readList(customShippingStores, readProfileStore),
    dhlStores: readList(dhlStores, readProfileStore),
  };
}

function readZoneCountry(value: unknown): ZoneCountry | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  const estimate = readIfRecord(raw.estimate, (given) => ({
    zoneLabel: readText(given.zoneLabel) ?? '',
    ...readNumbers(given, ['from', 'perKg1', 'perKg5']),
  }));
  return { ...readTexts(raw, ['country', 'state']), id, estimate };
}

/** With `requireList`, an answer without the zones fails. */
export const readZones = (answer: unknown, read = readList): ShippingZone[] =>
  read(readRecord(unwrapData(answer)).shippingRateDetails, (value) => {
    const raw = readRecord(value);
    const id = readId(raw.id);
    if (!id) return undefined;
    return {
      id,
      name: readText(raw.name) ?? '',
      storeId: readId(readRecord(raw.Store).id) ?? '',
      countries: readList(raw.shipmentZoneCountryStates, readZoneCountry),
    };
  });

export function readRateTable(answer: unknown): RateTable | null {
  const { bands, zones, table } = readRecord(
    isRecord(answer) && 'table' in answer ? answer : unwrapData(answer),
  );
  if (!isRecord(table)) return null;
  const names = readRecord(zones);
  return {
    bands: readList(bands, readNumber),
    rows: Object.entries(table).map(([key, prices]) => ({
      name: readText(names[key]) ?? key,
      prices: readList(prices, readNumber),
    })),
  };
}

/** "$12", or "$12.50". */
export const money = (dollars: number) => `$${dollars.toFixed(2).replace(/\.00$/, '')}`;

/** All countries that a store delivers to, whichever zone they are in. */
export const countriesOf = (zones: readonly ShippingZone[], storeId: string): ZoneCountry[] =>
  zones.filter((zone) => zone.storeId === storeId).flatMap(({ countries }) => countries);

export const withoutCountry = (zone: ShippingZone, id: string): ShippingZone => ({
  ...zone,
  countries: zone.countries.filter((place) => place.id !== id),
});

/*
 * Holds the countries each store delivers to and estimates what a parcel costs. Zones of all
 * stores sit in one list, which is filled from the existing stores and looked up by store id.
 * `deliversTo` answers from that list, and `addZone` asks it first to keep a country from being
 * added again. `estimateOf` does not look at zones: it goes by the store's address and the
 * destination.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { createIds, createState } from '../../kit/state.ts';
import { COUNTRIES, countryOf } from './countries.ts';
import { getStore, stores } from './stores.ts';

interface Zone {
  id: number;
  storeId: number;
  name: string;
  countries: { id: number; countryId: number }[];
}

/**
 * Left out of the seeded zones, which leaves those stores one country that can still be added.
 */
const UNSERVED = countryOf('JP').id;

const nextZoneId = createIds(1);
const nextZoneCountryId = createIds(1);

const zoneOf = (storeId: number, countryIds: number[], name = ''): Zone => ({
  id: nextZoneId(),
  storeId,
  name,
  countries: countryIds.map((countryId) => ({ id: nextZoneCountryId(), countryId })),
});

/** Where stores deliver. The seeded ones do almost everywhere. */
export const shippingZones = createState(() => {
  const served = COUNTRIES.map(({ id }) => id).filter((id) => id !== UNSERVED);
  return stores().map(({ id }) => zoneOf(id, served, 'Standard'));
});

export const zonesOf = (storeId: number) => shippingZones().filter((zone) => zone.storeId === storeId);

/** Who sells without a store sends their things anywhere. */
export const deliversTo = (storeId: number, countryId: number) =>
  getStore(storeId).isPersonal ||
  zonesOf(storeId).some(({ countries }) => countries.some((place) => place.countryId === countryId));

export function addZone(storeId: number, countryIds: number[]) {
  // Checked for all countries before anything is pushed, so one clash refuses the whole zone. A
  // personal store delivers everywhere, so any country is a clash there.
  if (countryIds.some((countryId) => deliversTo(storeId, countryId)))
    refuse(400, 'COUNTRY_EXISTS', { message: 'A country is already in one of the zones.' });
  shippingZones().push(zoneOf(storeId, countryIds));
}

/** Lets a store that is about to be added deliver where `sourceId` does, or nowhere yet. */
export function startZones(storeId: number, sourceId?: number) {
  // Copies get ids of their own, so changing one store's zones leaves the other's alone. Without a
  // `sourceId` no zone matches and nothing is added.
  const copies = shippingZones()
    .filter((zone) => zone.storeId === sourceId)
    .map(({ countries, name }) =>
      zoneOf(
        storeId,
        countries.map(({ countryId }) => countryId),
        name,
      ),
    );
  shippingZones().push(...copies);
}

const EUROPE = ['IT', 'GB', 'FR', 'ES', 'DE'];

/**
 * Each list of prices in `ZONE_RATES` runs parallel to this one, so they must keep the same length
 * and order.
 */
export const BANDS = [1, 2, 5, 10, 20, 30];

export const ZONE_RATES = {
  domestic: { name: 'Domestic', prices: [6.5, 7.5, 11, 14, 21, 29] },
  europe: { name: 'Europe', prices: [14, 17.5, 26, 39, 61, 84] },
  world: { name: 'Rest of the world', prices: [29, 38, 66, 108, 187, 262] },
};

/** What parcels from the store cost there, once it has an address to send them from. */
export function estimateOf(storeId: number, countryId: number) {
  const { StoreAddress } = getStore(storeId);
  if (!StoreAddress) return undefined;
  const { code } = found(COUNTRIES.find(({ id }) => id === countryId));
  const abroad = EUROPE.includes(code) ? ZONE_RATES.europe : ZONE_RATES.world;
  // The store's own country wins over Europe. From Italy to Italy starts at 6.5 and to France at
  // 14.
  const { name, prices } = StoreAddress.countryId === countryId ? ZONE_RATES.domestic : abroad;
  // Places 0 and 2 are those of 1 and 5 in `BANDS`.
  return { zoneLabel: name, from: prices[0], perKg1: prices[0], perKg5: prices[2] };
}

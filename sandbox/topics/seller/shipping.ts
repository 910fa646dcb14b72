/*
 * Serves the shipping side of a seller's stores: which carrier each uses, its zones with their
 * countries, and the automatic rates. Zones live in one shared list across stores, so a route that
 * gets only a zone or country entry finds the zone first and then checks the 'shipping' right in
 * its store.
 */
import { found } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { COUNTRIES } from '../../world/market/countries.ts';
import { listings } from '../../world/market/products.ts';
import {
  addZone,
  BANDS,
  estimateOf,
  shippingZones,
  ZONE_RATES,
  zonesOf,
} from '../../world/market/shippingZones.ts';
import type { Store } from '../../world/market/stores.ts';
import { storesWith, storeWith } from '../../world/market/storeTeams.ts';

/**
 * Both counts are taken afresh on each call. A zone without countries isn't counted as a shipping
 * area.
 */
const profileOf = (store: Store) => ({
  ...store,
  ProductLength: listings().filter(({ storeId }) => storeId === store.id).length,
  shippingAreas: zonesOf(store.id).filter(({ countries }) => countries.length > 0).length,
});

market.get('shipment/rates', ({ me }) => {
  // A store whose shipping is neither 'Personal' nor 'Dhl' shows up in neither list.
  const own = storesWith(me.id, 'shipping').map(profileOf);
  return {
    customShippingStores: own.filter(({ shipping }) => shipping === 'Personal'),
    dhlStores: own.filter(({ shipping }) => shipping === 'Dhl'),
  };
});

market.get('shipment/zones', ({ me, query }) => {
  // One text holds all ids, so '3,5' asks for two stores. Each is checked on its own before zones
  // are collected.
  const storeIds = query.text('storeIds').split(',');
  const asked = storeIds.map((id) => storeWith(me.id, id, 'shipping').id);
  return {
    shippingRateDetails: asked.flatMap(zonesOf).map(({ id, name, storeId, countries }) => ({
      id,
      name,
      Store: { id: storeId },
      shipmentZoneCountryStates: countries.map((place) => ({
        id: place.id,
        country: COUNTRIES.find((country) => country.id === place.countryId)?.name,
        estimate: estimateOf(storeId, place.countryId),
      })),
    })),
  };
});

// Splits one table in two under the same keys, so a zone's name and its prices can be matched by
// key.
market.get('shipment/auto-rates', () => ({
  bands: BANDS,
  zones: Object.fromEntries(Object.entries(ZONE_RATES).map(([key, { name }]) => [key, name])),
  table: Object.fromEntries(Object.entries(ZONE_RATES).map(([key, { prices }]) => [key, prices])),
}));

market.post('shipment/zones', ({ me, body }) => {
  const countryIds = body.numbers('countryIds');
  // Each store gets a zone of its own with the same countries, so renaming one later leaves the
  // others alone.
  for (const storeId of body.numbers('storeIds'))
    addZone(storeWith(me.id, storeId, 'shipping').id, countryIds);
  return { message: 'Zone added' };
});

market.put('shipment/zones/:id', ({ me, params, body }) => {
  // The path carries text and the zones numeric ids, so they are compared as text.
  const zone = found(shippingZones().find(({ id }) => String(id) === params.id));
  storeWith(me.id, zone.storeId, 'shipping');
  zone.name = body.text('name');
  return { message: 'Zone renamed' };
});

market.delete('shipment/zone-countries/:id', ({ me, params }) => {
  // The id is that of the country's entry within a zone, not that of the country, which can stand
  // in several zones.
  const isAsked = ({ id }: { id: number }) => String(id) === params.id;
  const zone = found(shippingZones().find(({ countries }) => countries.some(isAsked)));
  storeWith(me.id, zone.storeId, 'shipping');
  // The zone itself stays even when its last country goes, but then drops out of the count of
  // shipping areas.
  zone.countries = zone.countries.filter((place) => !isAsked(place));
  return { message: 'Country removed' };
});

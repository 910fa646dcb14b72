import { Shipping } from '@/core/api/Shipping';

import { countriesOf, readZones } from './ShippingZone';

/** Where the store delivers by now. */
export const fetchCountries = async (storeId: string) =>
  countriesOf(readZones(await Shipping.fetchAllLocationByStore(storeId)), storeId);

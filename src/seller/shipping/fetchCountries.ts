import { Shipping } from '@/core/api/Shipping';
import { requireList } from '@/core/http/requireRecord';

import { countriesOf, readZones } from './ShippingZone';

/** Where the store delivers by now. */
export const fetchCountries = async (storeId: string) =>
  countriesOf(readZones(await Shipping.fetchAllLocationByStore(storeId), requireList), storeId);

import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

/** Where a seller's stores deliver, and what that costs. */
export const Shipping = {
  /** The stores that ship by themselves, and those that DHL serves. */
  getShippingRate: (signal?: AbortSignal) => marketApi.get('shipment/rates', { signal }),
  fetchAllLocationByStore: (storeIds: string, signal?: AbortSignal) =>
    marketApi.get('shipment/zones', { params: { storeIds }, signal }),
  autoRates: (signal?: AbortSignal) => marketApi.get('shipment/auto-rates', { signal }),
  createZone: (body: { storeIds: number[]; countryIds: number[] }) => marketApi.post('shipment/zones', body),
  updateNameShippinng: (zoneId: string, body: { name: string }) =>
    marketApi.put(apiPath`shipment/zones/${zoneId}`, body),
  deleteZoneCountry: (zoneCountryId: string) =>
    marketApi.delete(apiPath`shipment/zone-countries/${zoneCountryId}`),
};

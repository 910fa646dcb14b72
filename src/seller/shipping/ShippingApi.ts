import { marketApi } from '@/core/http/apiClient';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import type { Id } from '@/lib/sameId';
import { readStoreAddress } from '@/market/store/StoreRecord';

/** Where a store's parcels leave from, as it is sent. */
export interface ShippingOrigin {
  address: string;
  city: string;
  province: string;
  postalCode: string;
  countryId: number;
}

const api = createCodedApi({
  client: marketApi,
  root: 'shipment/',
  timeoutMs: 15_000,
  words: ['message', 'error'],
});

/** @provisional Without the parcels' labels. */
export const ShippingApi = {
  /** Nothing while the store has none. */
  getOrigin: async (storeId: Id) => readStoreAddress(await api.get(apiPath`origin/${storeId}`)),
  saveOrigin: (storeId: Id, origin: ShippingOrigin) =>
    api.put(apiPath`origin/${storeId}`, origin, { read: readStoreAddress }),
};

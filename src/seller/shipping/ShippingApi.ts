import { marketApi } from '@/core/http/apiClient';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readNewest } from '@/lib/readNewest';
import type { Id } from '@/lib/sameId';
import { readStoreAddress, type StoreAddress } from '@/market/store/StoreRecord';

/** Where a store's parcels leave from, as it is sent. */
export interface ShippingOrigin {
  address: string;
  city: string;
  province: string;
  postalCode: string;
  countryId: number;
}

const LABEL_TIMEOUT_MS = 20_000;

const api = createCodedApi({
  client: marketApi,
  root: 'shipment/',
  timeoutMs: 15_000,
  words: ['message', 'error'],
});

export const ShippingApi = {
  /** Nothing while the store has none. With the one that is `known`, its newest version, to be changed. */
  getOrigin: async (storeId: Id, known?: StoreAddress) =>
    readNewest(known, readStoreAddress)(await api.get(apiPath`origin/${storeId}`)),
  saveOrigin: (storeId: Id, origin: ShippingOrigin) =>
    api.put(apiPath`origin/${storeId}`, origin, { read: readStoreAddress }),
  /** The marketplace's own label for an order, as a page to print. Empty when it made none. */
  labelHtml: (orderId: string, signal?: AbortSignal) =>
    api.getPage(apiPath`label/${orderId}`, { timeoutMs: LABEL_TIMEOUT_MS, signal }),
};

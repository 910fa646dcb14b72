import { marketApi } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { apiPath } from '@/lib/apiPath';
import { type Query, queryText } from '@/lib/queryText';
import type { Id } from '@/lib/sameId';

import { EndPoints } from './EndPoints';

interface Report {
  id: number;
  reportDescription: string;
}

const MULTIPART = {
  headers: { 'Content-Type': 'multipart/form-data' },
  // Photos and videos may take their time.
  timeoutMs: 0,
};

export const Product = {
  list: () => marketApi.get(EndPoints.mainProduct),
  getProductsList: (query: Query) => marketApi.get(EndPoints.mainProduct + queryText(query)),
  productDetails: (productId: string, params?: { isBigBuy?: true; action?: false }, signal?: AbortSignal) =>
    marketApi.get(apiPath`products/${productId}`, { params, signal }),
  /** Those of all the seller's stores, or of one. */
  sellerProducts: (query: Query, signal?: AbortSignal) =>
    marketApi.get(EndPoints.sellerProducts + queryText(query), { signal }),
  /** The form is made by `buildProductForm`. An answer without a `productId` is a refusal. */
  addNewProduct: (form: FormData) => marketApi.post(EndPoints.mainProduct, form, MULTIPART),
  editProduct: (form: FormData, productId: string) =>
    marketApi.put(apiPath`products/${productId}`, form, MULTIPART),
  deleteProduct: (body: { productIds: string[] }) =>
    untilGone(marketApi.delete(EndPoints.mainProduct, { body })),
  /** Adds options to a product, each once, and makes their combinations. */
  postVariant: (body: { productId: Id; variants: { type: 'color' | 'size'; values: string[] }[] }) =>
    marketApi.post(EndPoints.postVariant, body),
  getVariantlist: (productId: Id, signal?: AbortSignal) =>
    marketApi.get(apiPath`products/variants/${productId}`, { signal }),
  updateVariantStatus: (combinationId: Id, status: string, productId: Id) =>
    marketApi.put(EndPoints.updateVariantStatus, { combinationId, status, productId }),
  /** Takes a colour or a size away, with all of its combinations. */
  deleteVariant: (body: { productId: Id; variantId: Id }) =>
    untilGone(marketApi.delete(EndPoints.postVariant, { body })),
  variantImageUpload: (form: FormData) => marketApi.post(EndPoints.combinationVariant, form, MULTIPART),
  reportProduct: (report: Report) => marketApi.post(EndPoints.reportProduct, report),
  getcartcount: () => marketApi.get(EndPoints.count),

  getStoreData: (storeId: string) => marketApi.get(apiPath`stores/${storeId}`),
  /** Follows the store, or stops following it. */
  updateFollowStore: (storeId: string) => marketApi.put(apiPath`stores/following/${storeId}`),
  reportStore: (report: Report) => marketApi.post(EndPoints.reportStore, report),
};

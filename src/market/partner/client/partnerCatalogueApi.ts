import { pickBy } from 'es-toolkit';

import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { toServerLang } from '@/i18n/languages';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { readId, readList, readNumber, readRecord, unwrapData } from '@/lib/read';

import { isBought, type PartnerOrder, readPartnerOrder } from './PartnerOrder';
import {
  type PartnerSearchPage,
  readPartnerHit,
  readPartnerProduct,
  type SelectedOption,
} from './PartnerProduct';
import { type PartnerPayToken, readPartnerQuote } from './PartnerQuote';

const ROOT = 'shopify-catalog/';
const PAY_TIMEOUT_MS = 60_000;
const SEARCH_TIMEOUT_MS = 40_000;
const LIST_TIMEOUT_MS = 30_000;
const PAGE_SIZE = 24;

/** Its body may name the `countryCode` that a shop does not ship to, or the address `field` that it asks for. */
export class PartnerOrderError extends CodedError {
  override name = 'PartnerOrderError';
}

const api = createCodedApi({
  client: marketApi,
  root: `${ROOT}orders/`,
  Failed: PartnerOrderError,
  words: ['message'],
  hasCodeApart: true,
});

export interface QuoteRequest {
  productId: string;
  variantId: string;
  quantity: number;
  addressId: number;
}

export const quoteWalletOrder = (request: QuoteRequest, signal?: AbortSignal) =>
  api.post('quote', request, { timeoutMs: PAY_TIMEOUT_MS, signal, read: readPartnerQuote });

/**
 * Answers the paid order, or the cancelled one. After a failure the orders tell what became of it: a server refuses what an
 * earlier try without an answer has paid.
 */
export const payWalletOrder = (orderId: string, payWith: PartnerPayToken) =>
  api
    .post(apiPath`${orderId}/pay`, { payWith }, { timeoutMs: PAY_TIMEOUT_MS, read: readPartnerOrder })
    .catch(async (error: unknown) => {
      const orders = await myWalletOrders().catch(() => []);
      const paid = orders.find(
        (order) => order.id === orderId && (isBought(order) || order.status === 'REFUNDED'),
      );
      if (!paid) throw error;
      return paid;
    });

/** As they were read last, with what was cancelled since. */
export const lastWalletOrders = createAccountStore<PartnerOrder[]>(() => []);

/** Answers the fields that changed. After a failure the orders tell whether it was cancelled all the same. */
export async function cancelWalletOrder(orderId: string): Promise<Partial<PartnerOrder>> {
  const answer = await api.post(apiPath`${orderId}/cancel`, {}).catch(async (error: unknown) => {
    const orders = await myWalletOrders().catch(() => []);
    const cancelled = orders.find(({ id, status }) => id === orderId && status === 'REFUNDED');
    if (!cancelled) throw error;
    return cancelled;
  });
  const change = readRecord(answer);
  const order = readPartnerOrder({ ...change, id: orderId });
  // The server may say no more than that it is done.
  const fields = { status: 'REFUNDED', ...(order && pickBy(order, (_, name) => name in change)) };
  lastWalletOrders.update((all) => all.map((one) => (one.id === orderId ? { ...one, ...fields } : one)));
  return fields;
}

export async function myWalletOrders(signal?: AbortSignal) {
  const answer = await marketApi.get(`${ROOT}orders`, { timeoutMs: LIST_TIMEOUT_MS, signal });
  const orders = readList(unwrapData(answer), readPartnerOrder);
  lastWalletOrders.set(orders);
  return orders;
}

interface SearchRequest {
  query: string;
  /** "WW" searches everywhere. */
  country: string;
  lang: string;
  cursor?: string | null;
}

const langOf = (lang: string) => toServerLang(lang || 'en');

export async function searchShopify(
  { query, country, lang, cursor }: SearchRequest,
  signal?: AbortSignal,
): Promise<PartnerSearchPage> {
  const params = { q: query, country, lang: langOf(lang), limit: PAGE_SIZE, cursor: cursor || undefined };
  const answer = await marketApi.get(`${ROOT}search`, { params, timeoutMs: SEARCH_TIMEOUT_MS, signal });
  const page = readRecord(unwrapData(answer));
  return {
    items: readList(page.items, readPartnerHit),
    total: readNumber(page.total),
    storeId: readId(page.storeId),
    cursor: readId(page.cursor) ?? null,
  };
}

interface ProductRequest {
  id: string;
  country: string;
  lang: string;
  selected?: SelectedOption[];
}

/** The product with the variant that matches the chosen options. */
export async function shopifyProduct(
  { id, country, lang, selected = [] }: ProductRequest,
  signal?: AbortSignal,
) {
  const params = {
    id,
    country,
    lang: langOf(lang),
    selected: selected.length > 0 ? JSON.stringify(selected) : undefined,
  };
  const answer = await marketApi.get(`${ROOT}product`, { params, timeoutMs: SEARCH_TIMEOUT_MS, signal });
  const product = readPartnerProduct(unwrapData(answer));
  if (!product) throw new Error('the answer holds no product');
  return product;
}

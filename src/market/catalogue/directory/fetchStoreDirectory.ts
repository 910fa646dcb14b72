/*
 * Asks the server for one page of the store directory and turns the untyped answer into typed
 * records. Each value passes through a reader on its way, with a default such as 0 or an empty
 * name where the reader finds nothing. What cannot be identified is not filled up: a store or
 * facet without an id is read as undefined.
 */
import { marketApi } from '@/core/http/apiClient';
import { queryText } from '@/lib/queryText';
import { isRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

const TIMEOUT_MS = 20_000;
const PAGE_SIZE = 20;

export interface StoreDirectoryEntry {
  id: string;
  name: string;
  avatar?: string;
  city?: string;
  country: { code?: string; name?: string };
  category: { name?: string };
  followers: number;
  productsOnSale: number;
}

/** A category or a country, with the number of matching stores. A country's `id` is its code. */
export interface Facet {
  id: string;
  name: string;
  count: number;
}

export type DirectoryFacets = Record<'categories' | 'countries', Facet[]>;

export interface StoreDirectoryPage {
  items: StoreDirectoryEntry[];
  total: number;
  page: number;
  limit: number;
  hasMore: boolean;
  /**
   * Undefined when the answer carries no facets record, so that a caller can tell this from empty
   * lists and keep the ones it has.
   */
  facets?: DirectoryFacets;
}

export type DirectorySort = 'newest' | 'followers';

interface DirectoryQuery {
  search?: string;
  category?: string | null;
  country?: string | null;
  sort?: DirectorySort | null;
  page?: number;
  limit?: number;
}

function readEntry(value: unknown): StoreDirectoryEntry | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  const country = readRecord(raw.country);
  return {
    id,
    name: readText(raw.name) ?? '',
    avatar: readText(raw.avatar),
    city: readText(raw.city),
    country: { code: readText(country.code), name: readText(country.name) },
    category: { name: readText(readRecord(raw.category).name) },
    followers: readNumber(raw.followers) ?? 0,
    productsOnSale: readNumber(raw.productsOnSale) ?? 0,
  };
}

/**
 * Categories are identified by `id` and countries by `code`, but both end up in `id`, so one
 * picker serves both. With the key 'code', { code: 'DE', name: 'Germany', count: 3 } becomes { id:
 * 'DE', name: 'Germany', count: 3 }.
 */
const readFacets = (list: unknown, key: 'id' | 'code') =>
  readList(list, (value): Facet | undefined => {
    const raw = readRecord(value);
    const id = readId(raw[key]);
    return id ? { id, name: readText(raw.name) ?? '', count: readNumber(raw.count) ?? 0 } : undefined;
  });

export async function fetchStoreDirectory(
  { search, category, country, sort, page = 1, limit = PAGE_SIZE }: DirectoryQuery = {},
  signal?: AbortSignal,
): Promise<StoreDirectoryPage> {
  // `sort` may be null, which a parameter default would let through, hence the `??` here.
  const query = queryText({ search: search?.trim(), category, country, sort: sort ?? 'newest', page, limit });
  const { facets, ...answer } = readRecord(
    await marketApi.get(`stores/directory${query}`, { timeoutMs: TIMEOUT_MS, signal }),
  );
  // `page` and `limit` use `||`, so a 0 falls back to 1 and 20 as well.
  return {
    items: readList(answer.items, readEntry),
    total: readNumber(answer.total) ?? 0,
    page: readNumber(answer.page) || 1,
    limit: readNumber(answer.limit) || PAGE_SIZE,
    hasMore: Boolean(answer.hasMore),
    facets: isRecord(facets)
      ? { categories: readFacets(facets.categories, 'id'), countries: readFacets(facets.countries, 'code') }
      : undefined,
  };
}

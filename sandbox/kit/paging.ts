import type { Fields } from './fields.ts';

/** The page that `page` (from 1) and `limit` ask for, in the main API's shape. */
export function pageOf<T>(items: readonly T[], query: Fields, defaultLimit = 20) {
  const limit = Math.max(1, query.optional.number('limit') ?? defaultLimit);
  const currentPage = Math.max(1, query.optional.number('page') ?? 1);
  const lastPage = Math.max(1, Math.ceil(items.length / limit));
  return {
    list: items.slice((currentPage - 1) * limit, currentPage * limit),
    pagination: { currentPage, lastPage, limit, total: items.length },
  };
}

/** The slice that `offset` and `limit` ask for. */
export function sliceOf<T>(items: readonly T[], query: Fields, defaultLimit = 20) {
  const offset = Math.max(0, query.optional.number('offset') ?? 0);
  const end = offset + Math.max(1, query.optional.number('limit') ?? defaultLimit);
  return {
    items: items.slice(offset, end),
    total: items.length,
    nextOffset: end < items.length ? end : null,
  };
}

/** Whether one of the texts holds the search term, with every blank of it. No term matches everything. */
export function matches(term: string | undefined, ...texts: (string | null | undefined)[]): boolean {
  const wanted = term?.toLowerCase();
  return !wanted || texts.some((text) => text?.toLowerCase().includes(wanted));
}

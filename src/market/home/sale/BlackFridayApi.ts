import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord } from '@/lib/read';
import { readCategory } from '@/market/catalogue/Category';
import { hearts } from '@/market/catalogue/hearts';
import { readProductItems } from '@/market/product/readProduct';

import { readSaleEntry, readSellerSaleProduct } from './SaleEntry';
import { readSaleEvent } from './SaleEvent';

const SHOWCASE_SIZE = 24;

/** The sale's string pack words a `code` under "err_" and the code. */
export class BfError extends CodedError {
  override name = 'BfError';
}

const api = createCodedApi({
  client: marketApi,
  root: 'black-friday/',
  timeoutMs: 20_000,
  Failed: BfError,
  words: ['message'],
  hasCodeApart: true,
});

function readSaleCategory(value: unknown) {
  const category = readCategory(value);
  return category && { ...category, count: readNumber(readRecord(value).count) ?? 0 };
}

export const BlackFridayApi = {
  async event() {
    const { active, event } = readRecord(await api.get('event'));
    return { active: active === true, event: readSaleEvent(event) };
  },

  async showcase({
    categoryId,
    day,
    limit = SHOWCASE_SIZE,
  }: { categoryId?: string; day?: string; limit?: number } = {}) {
    const params = { categoryId: categoryId === '0' ? undefined : categoryId, day: day || undefined, limit };
    const hear = hearts.ask();
    const answer = readRecord(await api.get('showcase', { params }));
    const items = readProductItems(answer);
    hear(items);
    return {
      active: answer.active === true,
      event: readSaleEvent(answer.event),
      categories: readList(answer.categories, readSaleCategory),
      items,
    };
  },

  async seller() {
    const { event, enrollOpen, products } = readRecord(await api.get('seller'));
    return {
      event: readSaleEvent(event),
      enrollOpen: enrollOpen === true,
      products: readList(products, readSellerSaleProduct),
    };
  },

  async enroll(productId: string, discountPct: number, scope: string) {
    const body = { productId, discountPct, scope };
    return readSaleEntry(await api.post('seller/entries', body));
  },

  async withdraw(entryId: string) {
    return readSaleEntry(await api.delete(apiPath`seller/entries/${entryId}`));
  },
};

export type Showcase = Awaited<ReturnType<typeof BlackFridayApi.showcase>>;

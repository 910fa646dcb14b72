import { marketApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { readCategory } from '@/market/catalogue/Category';
import { readProductItems } from '@/market/product/readProduct';

import { readSaleEntry, readSellerSaleProduct } from './SaleEntry';
import { readSaleEvent } from './SaleEvent';

const OPTIONS = { timeoutMs: 20_000 };
const SHOWCASE_SIZE = 24;

/** Every failure of `BlackFridayApi`. The sale's string pack words a `code` under "err_" and the code. */
export class BfError extends Error {
  readonly code?: string;

  constructor(cause: unknown) {
    const { body } = readFailure(cause);
    super(readText(body.message) ?? readText(readRecord(cause).message) ?? 'Error', { cause });
    this.code = readText(body.code) ?? readText(readRecord(body.message).code);
  }
}

const answerOf = (request: Promise<unknown>) =>
  request.then(
    (body) => readRecord(unwrapData(body)),
    (error: unknown) => Promise.reject(new BfError(error)),
  );

function readSaleCategory(value: unknown) {
  const category = readCategory(value);
  return category && { ...category, count: readNumber(readRecord(value).count) ?? 0 };
}

export const BlackFridayApi = {
  async event() {
    const { active, event } = await answerOf(marketApi.get('black-friday/event', OPTIONS));
    return { active: active === true, event: readSaleEvent(event) };
  },

  async showcase({
    categoryId,
    day,
    limit = SHOWCASE_SIZE,
  }: { categoryId?: string; day?: string; limit?: number } = {}) {
    const params = { categoryId: categoryId === '0' ? undefined : categoryId, day: day || undefined, limit };
    const answer = await answerOf(marketApi.get('black-friday/showcase', { ...OPTIONS, params }));
    return {
      active: answer.active === true,
      event: readSaleEvent(answer.event),
      categories: readList(answer.categories, readSaleCategory),
      items: readProductItems(answer),
    };
  },

  async seller() {
    const { event, enrollOpen, products } = await answerOf(marketApi.get('black-friday/seller', OPTIONS));
    return {
      event: readSaleEvent(event),
      enrollOpen: enrollOpen === true,
      products: readList(products, readSellerSaleProduct),
    };
  },

  async enroll(productId: string, discountPct: number, scope: string) {
    const body = { productId, discountPct, scope };
    return readSaleEntry(await answerOf(marketApi.post('black-friday/seller/entries', body, OPTIONS)));
  },

  async withdraw(entryId: string) {
    return readSaleEntry(
      await answerOf(marketApi.delete(apiPath`black-friday/seller/entries/${entryId}`, OPTIONS)),
    );
  },
};

export type Showcase = Awaited<ReturnType<typeof BlackFridayApi.showcase>>;

/*
 * Talks to the server about the sale, for shoppers (`event`, `showcase`) and for sellers
 * (`seller`, `enroll`, `withdraw`). All requests go through one coded client, and the answers pass
 * through readers that put defaults in place of missing fields. The two calls that change an entry
 * also give `answerOr` a fallback, which looks in the seller's list for the result that the call
 * was to bring about.
 */
import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord } from '@/lib/read';
import { readCategory } from '@/market/catalogue/Category';
import { hearts } from '@/market/catalogue/hearts';
import { readProductItems } from '@/market/product/readProduct';

import { readSaleEntry, readSellerSaleProduct, type SaleEntry } from './SaleEntry';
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

/**
 * The count is read from the raw value and added to the shared category shape; a missing one
 * becomes 0.
 */
function readSaleCategory(value: unknown) {
  const category = readCategory(value);
  return category && { ...category, count: readNumber(readRecord(value).count) ?? 0 };
}

/**
 * Statuses that show an enrolment has been taken in, whether or not it has been decided yet.
 */
const ENTERED = ['PENDING', 'APPROVED'];

/** The entry that the seller has by now for a product, if it is as it was to become. */
async function findEntry(isIt: (entry: SaleEntry, productId: string) => boolean) {
  // The list is fetched anew, since the question is how the entry stands after the change. No
  // match gives undefined, and products without an entry are passed over.
  const { products } = await BlackFridayApi.seller();
  return products.find(({ id, entry }) => entry && isIt(entry, id))?.entry ?? undefined;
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
    // Category '0' and an empty day both mean no filter. `{ categoryId: '0', day: '' }` becomes a
    // limit of 24 with the other two undefined.
    const params = { categoryId: categoryId === '0' ? undefined : categoryId, day: day || undefined, limit };
    // The order matters: `ask` is called before the request goes out, and the function it returns
    // gets the items once they have been read.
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

  // The fallback accepts an entry only if status, percentage and scope all match. An earlier entry
  // at 20 percent is thus not taken for the result of a request for 30.
  enroll: (productId: string, discountPct: number, scope: string) =>
    answerOr(api.post('seller/entries', { productId, discountPct, scope }, { read: readSaleEntry }), () =>
      findEntry(
        (entry, id) =>
          id === productId &&
          ENTERED.includes(entry.status) &&
          entry.discountPct === discountPct &&
          entry.scope === scope,
      ),
    ),

  // Matches by entry id, not product id, and only once the status is WITHDRAWN; an entry that is
  // still APPROVED gives undefined.
  withdraw: (entryId: string) =>
    answerOr(
      api.delete(apiPath`seller/entries/${entryId}`, { read: readSaleEntry }),
      () => findEntry(({ id, status }) => id === entryId && status === 'WITHDRAWN'),
      { afterRefusal: true },
    ),
};

/**
 * Derived from the method, so a change to what `showcase` returns carries through to its users.
 */
export type Showcase = Awaited<ReturnType<typeof BlackFridayApi.showcase>>;

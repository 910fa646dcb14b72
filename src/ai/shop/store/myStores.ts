import { market, marketRefusal } from '@/ai/shop/client/market';
import { CodedError } from '@/core/http/CodedError';
import { isGone } from '@/core/http/isGone';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readList, readNumber, readRecord, readText } from '@/lib/read';

/** A store of the marketplace, as far as publishing needs it. */
export interface MarketStore {
  id: number;
  name: string;
  description: string;
  isVerified: boolean;
  /** The seller has neither closed nor hidden it. */
  isOpen: boolean;
}

/** How many are read. Whoever has more misses the others. */
const MOST = 50;
const CHECKED = [undefined, 'Success'];
const OPEN = [undefined, 'Active'];

export function readMarketStore(value: unknown): MarketStore | undefined {
  const { id, storeId, name, description, isverifyByAdmin, verificationStatus, status } = readRecord(value);
  const storeNumber = readNumber(id) || readNumber(storeId);
  return storeNumber
    ? {
        id: storeNumber,
        name: readText(name) ?? '',
        description: readText(description) ?? '',
        isVerified: isverifyByAdmin === true && CHECKED.includes(readText(verificationStatus)),
        isOpen: OPEN.includes(readText(status)),
      }
    : undefined;
}

function listOf(answer: unknown): unknown {
  const data = isRecord(answer) && 'data' in answer ? answer.data : answer;
  if (Array.isArray(data)) return data;
  const { items, list } = readRecord(data);
  return Array.isArray(items) ? items : list;
}

/** The seller's stores. */
export async function fetchMyStores(read = readList): Promise<MarketStore[]> {
  const { ok, status, data } = await market('GET', `stores/?page=1&limit=${MOST}`);
  if (!ok) throw new CodedError(`HTTP_${status}`, { status });
  return read(listOf(data), readMarketStore);
}

/** "hidden" is approved, but no buyer sees it for now. */
export type StoreStanding = 'approved' | 'hidden' | 'inReview' | 'gone';

function standingOf({ isVerified, isOpen }: MarketStore): StoreStanding {
  if (!isVerified) return 'inReview';
  return isOpen ? 'approved' : 'hidden';
}

/** Where a store of the seller's stands. */
export async function fetchStanding(storeId: string, asked = fetchMyStores()): Promise<StoreStanding> {
  const stores = await asked;
  const own = stores.find(({ id }) => String(id) === storeId);
  if (own) return standingOf(own);

  // It is deleted, too new, or one of too many. Only the store itself tells.
  const answer = await market('GET', apiPath`stores/${storeId}`);
  if (!answer.ok) {
    const refusal = marketRefusal(answer);
    if (isGone(refusal)) return 'gone';
    throw refusal;
  }
  const store = readMarketStore(answer.data);
  const isDeleted = readRecord(answer.data).isDeleted === true || (store?.isVerified && stores.length < MOST);
  if (isDeleted) return 'gone';
  return store ? standingOf(store) : 'inReview';
}

/** Which of these stores are deleted. */
export async function fetchDeleted(storeIds: readonly string[]): Promise<string[]> {
  const stores = fetchMyStores();
  const standings = await Promise.all(storeIds.map((id) => fetchStanding(id, stores)));
  return storeIds.filter((_, index) => standings[index] === 'gone');
}

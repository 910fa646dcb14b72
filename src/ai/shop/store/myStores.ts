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
}

/** How many are read. Whoever has more misses the others. */
const MOST = 50;
const CHECKED = [undefined, 'Success'];

export function readMarketStore(value: unknown): MarketStore | undefined {
  const { id, storeId, name, description, isverifyByAdmin, verificationStatus } = readRecord(value);
  const storeNumber = readNumber(id) || readNumber(storeId);
  return storeNumber
    ? {
        id: storeNumber,
        name: readText(name) ?? '',
        description: readText(description) ?? '',
        isVerified: isverifyByAdmin === true && CHECKED.includes(readText(verificationStatus)),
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

export type StoreStanding = 'approved' | 'inReview' | 'gone';

/** Where a store of the seller's stands. */
export async function fetchStanding(storeId: string, asked = fetchMyStores()): Promise<StoreStanding> {
  const stores = await asked;
  const own = stores.find(({ id }) => String(id) === storeId);
  if (own) return own.isVerified ? 'approved' : 'inReview';

  // It is deleted, too new, or one of too many. Only the store itself tells.
  const answer = await market('GET', apiPath`stores/${storeId}`);
  if (!answer.ok) {
    const refusal = marketRefusal(answer);
    if (isGone(refusal)) return 'gone';
    throw refusal;
  }
  const isApproved = readMarketStore(answer.data)?.isVerified === true;
  const isDeleted = readRecord(answer.data).isDeleted === true || (isApproved && stores.length < MOST);
  if (isDeleted) return 'gone';
  return isApproved ? 'approved' : 'inReview';
}

/** Which of these stores are deleted. */
export async function fetchDeleted(storeIds: readonly string[]): Promise<string[]> {
  const stores = fetchMyStores();
  const standings = await Promise.all(storeIds.map((id) => fetchStanding(id, stores)));
  return storeIds.filter((_, index) => standings[index] === 'gone');
}

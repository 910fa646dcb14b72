import { market } from '@/ai/shop/client/market';
import { CodedError } from '@/core/http/CodedError';
import { isRecord, readList, readNumber, readRecord, readText } from '@/lib/read';

/** A store of the marketplace, as far as publishing needs it. */
export interface MarketStore {
  id: number;
  name: string;
  description: string;
  isVerified: boolean;
}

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
  const { ok, status, data } = await market('GET', 'stores/?page=1&limit=50');
  if (!ok) throw new CodedError(`HTTP_${status}`, { status });
  return read(listOf(data), readMarketStore);
}

import { CanceledError } from 'axios';

import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { localImage } from '@/ai/shop/client/localImage';
import { market } from '@/ai/shop/client/market';
import { CodedError } from '@/core/http/CodedError';
import { watchAccount } from '@/lib/accountChange';
import { isRecord, readRecord } from '@/lib/read';
import { buildVirtualStorePayload } from '@/market/store/buildVirtualStorePayload';

import { myStores, readMarketStore } from './myStores';
import { isSameName, storeDescription } from './storeRules';

/** Creates the store of a draft, or finds the one that an earlier try has made. Answers its id. */
export async function createStoreFrom(result: AiStoreResult): Promise<number> {
  const isSameMember = watchAccount();
  function mustBeSameMember() {
    if (!isSameMember()) throw new CanceledError();
  }
  const findStore = async () => (await myStores()).find(({ name }) => isSameName(name, result.name))?.id;

  const existing = await findStore();
  if (existing) return existing;
  const selectedImage = await localImage(result.logo?.url ?? '', 'store-logo');
  const body = await buildVirtualStorePayload({
    selectedImage,
    name: result.name.trim(),
    status: 'Active',
    description: storeDescription(result),
    categoryId: result.categoryId ?? '',
    shipping: 'Personal',
    acceptedToken: 'QVR,USDC',
  });
  mustBeSameMember();
  const { ok, status, data, message } = await market('POST', 'stores', body);
  if (!ok) {
    const code = /name exist/i.test(message) ? 'STORE_NAME_EXISTS' : message || `HTTP_${status}`;
    throw new CodedError(code, { status });
  }
  mustBeSameMember();
  const inner = readRecord(data).data;
  const id = readMarketStore(isRecord(inner) ? inner : data)?.id ?? (await findStore());
  if (!id) throw new CodedError('STORE_NOT_CREATED');
  return id;
}

import { CanceledError } from 'axios';

import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { localImage } from '@/ai/shop/client/localImage';
import { market, marketRefusal } from '@/ai/shop/client/market';
import { CodedError } from '@/core/http/CodedError';
import { asStored } from '@/core/sending/asStored';
import { createMaker } from '@/core/sending/createMaker';
import { watchAccount } from '@/lib/accountChange';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readRecord } from '@/lib/read';
import { buildVirtualStorePayload } from '@/market/store/buildVirtualStorePayload';
import type { FormFile } from '@/platform/transfer';

import { fetchMyStores, readMarketStore } from './myStores';
import { isSameName, storeDescription } from './storeRules';

interface StoreBody {
  name: string;
  description: string;
  categoryId: number | '';
  logoUrl: string;
  isSameMember: () => boolean;
}

async function send(
  { isSameMember, name, description, categoryId }: StoreBody,
  selectedImage: FormFile,
  id?: number,
) {
  const body = await buildVirtualStorePayload({
    selectedImage,
    name,
    status: 'Active',
    description,
    categoryId,
    shipping: 'Personal',
    acceptedToken: 'QVR,USDC',
  });
  if (!isSameMember()) throw new CanceledError();
  const answer = id ? await market('PUT', apiPath`stores/${id}`, body) : await market('POST', 'stores', body);
  if (!answer.ok)
    throw marketRefusal(answer, /name exist/i.test(answer.message) ? 'STORE_NAME_EXISTS' : undefined);
  return answer.data;
}

const findStore = async (name: string) =>
  (await fetchMyStores()).find((store) => isSameName(store.name, name));

/** The stores of the drafts, each made once, whatever its name has become since an answer was lost. */
const stores = createMaker({
  kind: 'ai-shop',
  list: fetchMyStores,
  prepare: ({ logoUrl }: StoreBody) => localImage(logoUrl, 'store-logo'),
  async create(body, _requestId, logo) {
    const existing = await findStore(body.name);
    if (existing) return existing;
    const data = await send(body, logo);
    const inner = readRecord(data).data;
    const made = readMarketStore(isRecord(inner) ? inner : data) ?? (await findStore(body.name));
    if (!made) throw new CodedError('STORE_NOT_CREATED');
    return made;
  },
  async edit(made, body, logo) {
    await send(body, logo, made.id);
    return made;
  },
  isIt: ({ name, description }, sent) =>
    isSameName(name, sent.name) || asStored(description) === asStored(sent.description),
});

/** Creates the store of a draft, or finds the one that an earlier try has made. Answers its id. */
export async function createStoreFrom(draftId: string, result: AiStoreResult): Promise<number> {
  const { id } = await stores.begin(draftId)({
    name: result.name.trim(),
    description: storeDescription(result),
    categoryId: result.categoryId ?? '',
    logoUrl: result.logo?.url ?? '',
    isSameMember: watchAccount(),
  });
  return id;
}

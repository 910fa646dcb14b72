import { CanceledError } from 'axios';

import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { localImage } from '@/ai/shop/client/localImage';
import { market, marketRefusal } from '@/ai/shop/client/market';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { CodedError } from '@/core/http/CodedError';
import { asStored } from '@/core/sending/asStored';
import { createMaker } from '@/core/sending/createMaker';
import { watchAccount } from '@/lib/accountChange';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readRecord } from '@/lib/read';
import { textHash } from '@/lib/textHash';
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

const hashesOf = ({ name, description }: Pick<StoreBody, 'name' | 'description'>) => ({
  name: textHash(name.trim().toLowerCase()),
  description: textHash(String(asStored(description))),
});

/** The stores of the drafts, each made once, whatever its name has become since an answer was lost. */
const stores = createMaker({
  kind: 'ai-shop',
  list: (_: StoreBody, read) => fetchMyStores(read),
  prepare: ({ logoUrl }: StoreBody) => localImage(logoUrl, 'store-logo'),
  async create(body, _requestId, logo) {
    const existing = await findStore(body.name);
    if (existing) return { ...existing, wasThere: true };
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
  // The app may have been closed since, and the seller has reworded all of it.
  traceOf: (body) => hashesOf(body),
  isIt(store, _, { name, description }) {
    const made = hashesOf(store);
    return made.name === name || made.description === description;
  },
});

/** Creates the store of a draft, or finds the one that an earlier try has made, and tells the draft. Answers its id. */
export async function createStoreFrom(draftId: string, result: AiStoreResult): Promise<number> {
  const body: StoreBody = {
    name: result.name.trim(),
    description: storeDescription(result),
    categoryId: result.categoryId ?? '',
    logoUrl: result.logo?.url ?? '',
    isSameMember: watchAccount(),
  };
  const store = await stores.begin(draftId)(body);
  const { id } = store;
  // Until the draft knows of it, the seller can choose another name, and the next try is still for this store. One that
  // they had before keeps its own.
  if (!('wasThere' in store)) await stores.recall(draftId, body, String(id));
  await ZibboAi.published(draftId, id, 0);
  await stores.noteMade(draftId, id, { isDone: true });
  return id;
}

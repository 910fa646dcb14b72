import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { toLocalFile } from '@/core/media/localFiles';
import { isUsableToken } from '@/core/session/jwt';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { apiPath } from '@/lib/apiPath';
import { fileNameFromUrl } from '@/lib/fileNames';
import { mimeTypeOf } from '@/lib/mimeTypeOf';
import { isRecord, readText } from '@/lib/read';
import { buildVirtualStorePayload } from '@/market/store/buildVirtualStorePayload';
import type { StoreRecord } from '@/market/store/StoreRecord';
import type { FormFile } from '@/platform/transfer';

import type { StoreForm } from './StoreForm';

const ADDED = 'store Add successfully';
const UPDATED = 'store update successfully';

const REFUSED = 400;

const MULTIPART = {
  headers: { 'Content-Type': 'multipart/form-data' },
  // A picture may take its time.
  timeoutMs: 0,
};

/** The picture that a store has is sent again, because the server takes the whole store. */
async function currentPicture(address: string): Promise<FormFile> {
  const name = fileNameFromUrl(address, 'store.jpg');
  return { uri: await toLocalFile(address, name), name, type: mimeTypeOf(name) ?? 'image/jpeg' };
}

function refuse(message: unknown): never {
  const serverMessage = readText(Array.isArray(message) ? message[0] : message);
  throw new CodedError(serverMessage ?? '', { status: REFUSED, serverMessage });
}

/** Creates a store, or changes `storeDataPrev`. Tells whether the server confirmed it. */
export async function saveStore(form: StoreForm, storeDataPrev: StoreRecord | undefined): Promise<boolean> {
  if (!isUsableToken(await getAuthTokenAsync())) throw new Error('store save: not signed in');

  const body = await buildVirtualStorePayload({
    ...form,
    selectedImage: form.selectedImage ?? (await currentPicture(storeDataPrev?.avatar ?? '')),
    categoryId: form.categoryId ?? '',
    acceptedToken: form.acceptedToken.map(({ token }) => token).join(),
    storeDataPrev,
  });
  const answer = storeDataPrev
    ? await marketApi.put(apiPath`stores/${storeDataPrev.id}`, body, MULTIPART)
    : await marketApi.post('stores', body, MULTIPART);

  if (answer === (storeDataPrev ? UPDATED : ADDED)) return true;
  if (!isRecord(answer)) throw new Error('store save: unreadable answer');
  if (answer.statusCode === REFUSED) refuse(answer.message);
  // A created store may come back as its record; a changed one is confirmed in words only.
  return !storeDataPrev;
}

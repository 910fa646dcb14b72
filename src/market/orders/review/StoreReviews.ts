import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { sendOnce } from '@/core/sending/sendOnce';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, readText } from '@/lib/read';

const TIMEOUT_MS = 20_000;

/** A store that the buyer has an order from and has not rated yet. */
export interface PendingReview {
  storeId: string;
  storeName: string;
  orderId: string;
}

export class StoreReviewError extends CodedError {
  override name = 'StoreReviewError';
}

// Its refusals are codes, which come as the message.
const api = createCodedApi({
  client: marketApi,
  root: 'review/',
  timeoutMs: TIMEOUT_MS,
  Failed: StoreReviewError,
  words: ['message'],
});

function readPending(value: unknown): PendingReview | undefined {
  const raw = readRecord(value);
  const store = readRecord(raw.store);
  const storeId = readId(raw.storeId) ?? readId(store.id);
  if (!storeId) return undefined;
  return {
    storeId,
    storeName: readText(raw.storeName) ?? readText(store.name) ?? '',
    orderId: readId(raw.orderId) ?? '',
  };
}

export const StoreReviews = {
  async pending(signal?: AbortSignal): Promise<PendingReview[]> {
    const answer = await marketApi.get('review/store/pending', { timeoutMs: TIMEOUT_MS, signal });
    return readList(readRecord(answer).items, readPending);
  },

  /** Without an answer the review may have arrived, which the stores that still wait for one tell. */
  async submit(storeId: string, rating: number, review: string, orderId?: string) {
    const body = { rating, review, orderId: orderId || undefined };
    const isIt = (asked: PendingReview) => asked.storeId === storeId && asked.orderId === (orderId ?? '');
    await sendOnce(
      ['store-review', storeId, orderId],
      body,
      () => api.post(apiPath`${storeId}`, body),
      async () => !(await StoreReviews.pending()).some(isIt) || undefined,
    );
  },
};

import { storedRecord } from '@/core/storage/storedRecord';
import { readId, readList } from '@/lib/read';

const KEPT = 20;

const claimed = storedRecord('cq_claimed_pay_ins_v1', (json) => readList(json, readId));

/** The service has recorded a transaction for it, which it does not tell with the request. */
export const isClaimed = async (intentId: string) => (await claimed.readOr<string[]>([])).includes(intentId);

export const noteClaimed = (intentId: string) =>
  claimed.update((ids = []) => [...ids, intentId].slice(-KEPT)).catch(() => undefined);

import { isUndefined, mapValues, noop, omitBy } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { isRecord, readNumber } from '@/lib/read';

/** For `keepLooking`, by the order's id: another order is a second payment, while a slow server may still come to the first. */
const stored = () =>
  storedRecord(`partnerOrderTries:v1:${getCurrentUser()?.id}`, (json) =>
    isRecord(json) ? mapValues(json, readNumber) : undefined,
  );

/** Without a time nothing more can come of it. */
export const noteTry = (orderId: string, timedOutAt?: number) =>
  stored()
    .update((all) => omitBy({ ...all, [orderId]: timedOutAt }, isUndefined))
    .catch(noop);

export async function lastTryOf(orderIds: readonly string[]): Promise<number> {
  const all = await stored().readOr<Partial<Record<string, number>>>({});
  return Math.max(...orderIds.map((id) => all[id] ?? -Infinity));
}

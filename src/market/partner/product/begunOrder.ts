import { noop } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { HOUR_MS } from '@/lib/durations';
import { readId, readNumber, readRecord } from '@/lib/read';
import { isAnyBought } from '@/market/partner/pay/isAnyBought';

interface BegunOrder {
  id: string;
  variantId: string;
  at: number;
  /** Its money comes from a bank or in bitcoin, and not from the balance. */
  isAwaited: boolean;
}

function readBegun(value: unknown): BegunOrder | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  const variantId = readId(raw.variantId);
  return id && variantId
    ? { id, variantId, at: readNumber(raw.at) ?? 0, isAwaited: raw.isAwaited === true }
    : undefined;
}

/**
 * The order that was last begun at a product, until it is known to be paid. The app may end before its
 * answer, or while the member pays in their bank's or their wallet's.
 */
const stored = () => storedRecord(`partnerOrderBegun:v1:${getCurrentUser()?.id}`, readBegun);

export const noteBegun = (order: Omit<BegunOrder, 'at'>) =>
  stored()
    .write({ ...order, at: Date.now() })
    .catch(noop);

export const forgetBegun = () => void stored().remove().catch(noop);

/** The member has put away the sheet in which these were to be paid. What the balance pays after all may lack its answer. */
export async function forgetBegunAmong(orderIds: readonly string[]) {
  const begun = await stored().readOr(undefined);
  if (begun?.isAwaited && orderIds.includes(begun.id)) forgetBegun();
}

/** Later, the same means another purchase. Rejects when nobody knows. */
export async function isBegunPaid(variantId: string) {
  const begun = await stored().readOr(undefined);
  if (begun?.variantId !== variantId || Date.now() - begun.at >= HOUR_MS) return false;
  return isAnyBought([begun.id]);
}

/*
 * Sorts pushes by how their type starts, in any case, and answers null for one the service has no
 * use for.
 */
import type { PushPayload } from './PushPayload';

const DELIVERY_OFFER_KINDS = ['DRIVER_OFFER', 'JOB_OFFER', 'DELIVERY_OFFER'];

export function corvXPushKind({ type = '' }: PushPayload): 'rideOffer' | 'rideUpdate' | null {
  if (/^DRIVER_RIDE/i.test(type)) return 'rideOffer';
  return /^CORVX/i.test(type) ? 'rideUpdate' : null;
}

export function corvEatPushKind({ type = '', kind = '' }: PushPayload): 'driverOffer' | 'orderUpdate' | null {
  // A ride offer also starts with DRIVER, so it must leave before the next test takes it for food.
  if (/^DRIVER_RIDE/i.test(type)) return null;
  if (/^(DRIVER|DELIVERY)/i.test(type) || DELIVERY_OFFER_KINDS.includes(kind.toUpperCase()))
    return 'driverOffer';
  return /^(CORVEAT|FOOD_ORDER)/i.test(type) ? 'orderUpdate' : null;
}

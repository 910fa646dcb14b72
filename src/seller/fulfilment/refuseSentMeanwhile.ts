/*
 * Fetches the order again and throws a coded error when it has since been shipped with tracking
 * the seller has neither read nor typed; otherwise it resolves with nothing.
 */
import { compact, isEqual, pick } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';

import { fulfilmentStrings } from './fulfilmentStrings';
import type { Tracking } from './trackingOf';

/** Keeps the tracking that a colleague has given the order since the seller read it. */
export async function refuseSentMeanwhile(read: MarketOrder, typed?: Tracking) {
  const order = await fetchSellerOrder(read.id);
  const tracking = pick(order, ['shippingCompany', 'trackingNumber', 'trackingUrl']);
  // Laying the fresh tracking over `read` changes nothing while those three fields still match, so
  // other changes to the order don't count.
  const isKnown = isEqual({ ...read, ...tracking }, read) || isEqual(typed, tracking);
  if (!order.isShipment || isKnown) return;
  const parcel = compact([tracking.shippingCompany, tracking.trackingNumber]).join(' ');
  throw new CodedError('SENT_MEANWHILE', {
    serverMessage: fill(getPack(fulfilmentStrings).sentMeanwhile, { parcel }),
  });
}

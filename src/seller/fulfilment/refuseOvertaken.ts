import { compact, isEqual, pick } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';

import { fulfilmentStrings } from './fulfilmentStrings';
import { activeProducts, isWhollyCancelled } from './orderRules';
import type { Tracking } from './trackingOf';

/** The code of what was cancelled since. */
export const TAKEN_OUT = 'TAKEN_OUT';

/**
 * Keeps what a colleague has cancelled of the `packed` products, by their ids, out of the parcel: its buyer has the money
 * back.
 */
function refuseTakenOut(order: MarketOrder, packed: readonly string[]) {
  if (isWhollyCancelled(order))
    throw new CodedError('CANCELLED_MEANWHILE', {
      serverMessage: getPack(fulfilmentStrings).cancelledMeanwhile,
    });
  const left = activeProducts(order).map(({ product }) => product.id);
  const takenOut = order.products.filter(({ product: { id } }) => packed.includes(id) && !left.includes(id));
  if (takenOut.length === 0) return;
  const products = takenOut.map(({ product }) => product.name).join(', ');
  throw new CodedError(TAKEN_OUT, {
    serverMessage: fill(getPack(fulfilmentStrings).takenOut, { products }),
  });
}

/** Keeps the tracking that the order has, unless it is the one that the seller has `read`. */
function refuseSent(read: Tracking, order: MarketOrder, typed?: Tracking) {
  const tracking = pick(order, ['shippingCompany', 'trackingNumber', 'trackingUrl']);
  const isKnown = isEqual({ ...read, ...tracking }, read) || isEqual(typed, tracking);
  if (!order.isShipment || isKnown) return;
  const parcel = compact([tracking.shippingCompany, tracking.trackingNumber]).join(' ');
  throw new CodedError('SENT_MEANWHILE', {
    serverMessage: fill(getPack(fulfilmentStrings).sentMeanwhile, { parcel }),
  });
}

/** Before the order is sent: `order` is how it stands by now. */
export function refuseChanged(
  read: Tracking,
  order: MarketOrder,
  packed: readonly string[],
  typed?: Tracking,
) {
  refuseTakenOut(order, packed);
  refuseSent(read, order, typed);
}

export const refuseOvertaken = async (read: MarketOrder, packed: readonly string[], typed?: Tracking) =>
  refuseChanged(read, await fetchSellerOrder(read.id), packed, typed);

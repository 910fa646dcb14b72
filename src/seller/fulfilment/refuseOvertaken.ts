import { compact, isEqual, pick } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';

import { fulfilmentStrings } from './fulfilmentStrings';
import { activeProducts } from './orderRules';
import type { Tracking } from './trackingOf';

/** The code of what was cancelled since. */
export const TAKEN_OUT = 'TAKEN_OUT';

/**
 * Keeps what a colleague has cancelled of the `packed` products, by their ids, out of the parcel: its buyer has the money
 * back.
 */
export function refuseTakenOut(order: MarketOrder, packed: readonly string[]) {
  const left = activeProducts(order).map(({ product }) => product.id);
  const takenOut = order.products.filter(({ product: { id } }) => packed.includes(id) && !left.includes(id));
  if (left.length === 0 || takenOut.length === 0) return;
  const products = takenOut.map(({ product }) => product.name).join(', ');
  throw new CodedError(TAKEN_OUT, {
    serverMessage: fill(getPack(fulfilmentStrings).takenOut, { products }),
  });
}

/** Keeps the tracking that a colleague has given the order since the seller read it, too. */
export async function refuseOvertaken(read: MarketOrder, packed: readonly string[], typed?: Tracking) {
  const order = await fetchSellerOrder(read.id);
  refuseTakenOut(order, packed);
  const tracking = pick(order, ['shippingCompany', 'trackingNumber', 'trackingUrl']);
  const isKnown = isEqual({ ...read, ...tracking }, read) || isEqual(typed, tracking);
  if (!order.isShipment || isKnown) return;
  const parcel = compact([tracking.shippingCompany, tracking.trackingNumber]).join(' ');
  throw new CodedError('SENT_MEANWHILE', {
    serverMessage: fill(getPack(fulfilmentStrings).sentMeanwhile, { parcel }),
  });
}

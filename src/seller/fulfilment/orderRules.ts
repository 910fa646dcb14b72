import { sumBy } from 'es-toolkit';

import type { MarketOrder, OrderedProduct } from '@/market/orders/MarketOrder';
import type { RefundRequest } from '@/market/refunds/RefundRequest';

const DEFAULT_FEE_PERCENT = 10;

const ON_ITS_WAY = ['DELIVERING', 'DONE', 'RETURNED'];

export function isWhollyCancelled({ orderStatus, isCancelled, productOrder = [] }: MarketOrder): boolean {
  return (
    isCancelled ||
    ['CANCELLED', 'CANCELED'].includes(orderStatus.toUpperCase()) ||
    (productOrder.length > 0 && productOrder.every((line) => line.isCancelled))
  );
}

/** Without the products that were cancelled. */
export const activeProducts = ({ products, productOrder = [] }: MarketOrder): OrderedProduct[] =>
  products.filter(
    ({ product }) => !productOrder.find(({ productId }) => productId === product.id)?.isCancelled,
  );

/** Whether the seller may cancel products of the order. */
export function sellerCanCancel(order: MarketOrder): boolean {
  const { isShipment, trackingStatus, orderStatus } = order;
  return (
    !isWhollyCancelled(order) &&
    !isShipment &&
    !ON_ITS_WAY.includes(trackingStatus.toUpperCase()) &&
    orderStatus.toUpperCase() === 'PENDING'
  );
}

export const canFulfil = (order: MarketOrder) =>
  ['FULFILLED', 'PENDING'].includes(order.orderStatus) && !isWhollyCancelled(order);

/** In percent. A fee of 0 stands for the usual one. */
export const feePercentOf = ({ corvantaFee }: MarketOrder) => corvantaFee || DEFAULT_FEE_PERCENT;

/** At the price that was paid, in dollars. */
export const paidValue = ({ product, total_qty = 0 }: OrderedProduct) =>
  (product.price || product.defaultPrice || 0) * total_qty;

/** What the entry counts for when it is paid out or back, in dollars. */
export const entryValue = ({ product, total_qty = 0 }: OrderedProduct) =>
  (product.subtotal ?? product.defaultPrice ?? 0) * total_qty;

/** The entry without the units that were paid back. A request names its product by title and variant. */
export function keptOf(entry: OrderedProduct, paidBack: readonly RefundRequest[]): OrderedProduct {
  const { product, total_qty = 0 } = entry;
  const returned = paidBack.filter(
    ({ productName, colorValue, sizeValue }) =>
      productName === product.name && colorValue === product.colorValue && sizeValue === product.sizeValue,
  );
  return { ...entry, total_qty: Math.max(0, total_qty - returned.length) };
}

/** The bill of what is still ordered. A discount that was given on cancelled products too is cut to the rest. */
export function billOf(order: MarketOrder) {
  const subtotal = sumBy(activeProducts(order), paidValue);
  const discount = Math.min(order.discount, subtotal);
  const deliveryFee = subtotal ? order.deliveryFee : 0;
  return { subtotal, discount, deliveryFee, total: subtotal - discount + deliveryFee };
}

/** In dollars. The discount and the delivery were paid in the entry's token too. */
export const shareOfTotal = (entry: OrderedProduct, { subtotal, total }: ReturnType<typeof billOf>) =>
  subtotal ? (paidValue(entry) / subtotal) * total : 0;

/** The ids of all units of these products, which are cancelled together. */
export function unitsOf({ productOrder = [] }: MarketOrder, entries: readonly OrderedProduct[]): string[] {
  const productIds = entries.map(({ product }) => product.id);
  return productOrder.filter(({ productId }) => productIds.includes(productId)).map(({ id }) => id);
}

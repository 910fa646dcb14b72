/*
 * Shapes a stored order into the answers for its buyer, its seller and whoever handles it.
 * `sharedOf` gives the buyer's and the seller's view their common base, and the full record builds
 * on the seller's. Status and totals are worked out from the order's lines on every call, through
 * `stateOf` and `totalOf`, and nothing here changes the order.
 */
import { groupBy } from 'es-toolkit';

import { getMember } from '../members.ts';
import type { Address } from './addresses.ts';
import { COUNTRIES } from './countries.ts';
import { FEE_PERCENT, isKept, stateOf, totalOf } from './orders.ts';
import { soldListing } from './products.ts';
import type { OrderLine, OrderState, StoredOrder } from './StoredOrder.ts';
import { getStore } from './stores.ts';

/**
 * Keyed by the derived state. `sharedOf` reads its `isCancelled` off the first entry, so CANCELLED
 * must keep that word there.
 */
const STATUSES: Record<OrderState, [order: string, fulfillment: string, tracking: string]> = {
  PAID: ['PENDING', 'UNFULFILLED', ''],
  SHIPPED: ['FULFILLED', 'FULFILLED', 'DELIVERING'],
  DELIVERED: ['DELIVERED', 'DELIVERED', 'DONE'],
  RETURNED: ['RETURNED', 'RETURNED', 'RETURNED'],
  CANCELLED: ['CANCELLED', 'UNFULFILLED', ''],
};

/** The code that prices are shown in. Gift cards and payments from outside count in dollars, as USDC does. */
const tokenOf = ({ payWith }: StoredOrder) => (payWith === 'QVR' ? 'QVR' : 'USDC');

/**
 * Goes through `soldListing`, which also searches deleted listings, so a buyer keeps the file
 * after the product is taken down.
 */
const digitalFileOf = ({ productId }: OrderLine) => soldListing(productId)?.digitalFile;

function sharedOf(order: StoredOrder) {
  // The state comes from the lines as well as the stage: a DELIVERED order whose last kept line
  // goes back reads RETURNED here.
  const [orderStatus, fulfillmentStatus, trackingStatus] = STATUSES[stateOf(order)];
  return {
    id: order.id,
    orderNumber: order.orderNumber,
    createdAt: order.createdAt,
    orderStatus,
    fulfillmentStatus,
    trackingStatus,
    isCancelled: orderStatus === 'CANCELLED',
    trackingNumber: order.shipment?.trackingNumber,
    shippingCompany: order.shipment?.shippingCompany,
    trackingUrl: order.shipment?.trackingUrl,
  };
}

/** As its buyer's list has it. */
export function orderForBuyer(order: StoredOrder) {
  // A line's `price` is filled only when it is below `fullPrice`: 40 against 50 gives 40 and 50,
  // while 50 against 50 gives 0 and 50.
  const { id, name, description, images, userId } = getStore(order.storeId);
  return {
    ...sharedOf(order),
    totalAmount: totalOf(order),
    refundDisable: !order.lines.some((line) => isKept(line) && line.refundStatus === 'NOTREQUESTED'),
    productOrder: order.lines.map((line) => ({
      id: line.id,
      productId: line.productId,
      productName: line.name,
      productImage: line.image,
      storeName: name,
      store: { id, name, description, images },
      userId,
      variantColor: line.colorValue,
      variantSize: line.sizeValue,
      refundStatus: line.refundStatus,
      isReview: line.isReviewed,
      isCancelled: line.state === 'cancelled',
      digitalFile: digitalFileOf(line),
      shipping: line.shipping,
      price: line.price < line.fullPrice ? line.price : 0,
      defaultPrice: line.fullPrice,
      currency: tokenOf(order),
    })),
  };
}

/** As the lists of the store's people have it. */
export function orderForSeller(order: StoredOrder) {
  // `isShipment` follows the stored stage, so it stays true once a shipped order is wholly
  // returned. `items` counts cancelled lines too.
  const { username, avatarUrl } = getMember(order.buyerId);
  return {
    ...sharedOf(order),
    date: order.createdAt,
    total: totalOf(order),
    customer: username,
    customerAvatar: avatarUrl,
    items: order.lines.length,
    isShipment: order.stage !== 'PAID',
    Store: { userId: getStore(order.storeId).userId },
    productOrder: order.lines.map((line) => ({
      id: line.id,
      productId: line.productId,
      isCancelled: line.state === 'cancelled',
      currency: tokenOf(order),
      price: line.price,
    })),
  };
}

/**
 * Swaps the code for the country's name, which is undefined when no country has that code.
 */
const withCountry = ({ countryCode, ...address }: Address) => ({
  ...address,
  country: COUNTRIES.find(({ code }) => code === countryCode)?.name,
});

/** The whole record, for whoever handles it. Units of one variant are one entry of `products`. */
export function orderInFull(order: StoredOrder) {
  // May be absent, and then the answer has neither address nor phone number. The plus is stripped
  // before one is added, so `+49` and `49` both come out as `+49`.
  const { address } = order;
  // Cancelled and returned units are grouped as well. Units without a variant share the key of
  // their product followed by `undefined`.
  const variants = groupBy(order.lines, ({ productId, variantId }) => `${productId} ${variantId}`);
  return {
    ...orderForSeller(order),
    userName: getMember(order.buyerId).username,
    userId: order.buyerId,
    discount: order.discountUsd,
    deliveryFee: order.shippingUsd,
    shippingMethod: order.shippingMethod,
    corvantaFee: FEE_PERCENT,
    note: order.note,
    address: address && withCountry(address),
    phoneNo: address && `+${address.phoneCode.replace('+', '')} ${address.phoneNumber}`,
    products: Object.values(variants).map((units) => {
      // `groupBy` makes no empty groups, which is what the cast relies on. The first unit speaks
      // for its whole group.
      const [line] = units as [OrderLine, ...OrderLine[]];
      return {
        product: {
          id: line.productId,
          name: line.name,
          image: line.image,
          store: { name: getStore(order.storeId).name },
          price: line.price,
          defaultPrice: line.fullPrice,
          subtotal: line.price,
          colorValue: line.colorValue,
          sizeValue: line.sizeValue,
        },
        productVariantCombination: line.variantId ? { id: line.variantId } : undefined,
        total_qty: units.length,
        currency: tokenOf(order),
      };
    }),
  };
}

/*
 * Turns untyped answers about food orders into typed ones. The view's reader builds on the order's
 * reader and adds the delivery job and the code. An order without a readable id becomes undefined,
 * while most other gaps are filled or left undefined.
 */
import { readId, readIfRecord, readNumber, readPoint, readRecord, readText, readTexts } from '@/lib/read';
import { type DeliveryJob, readDeliveryJob } from '@/services/driver/DeliveryJob';
import { readListed } from '@/services/kit/createServiceApi';

import type { FoodCharges } from './FoodCart';

export interface FoodOrder extends FoodCharges {
  id: string;
  status: string;
  createdAt?: string;
  restaurant: { name: string; cover?: string; lat?: number; lng?: number };
  /** With what the courier was told about it. */
  address: { line: string; city: string; lat?: number; lng?: number; notes?: string };
  items: { qty: number; name: string; priceEur?: number }[];
  etaMinutes?: number;
  /** Of a test restaurant: nothing was charged. */
  isTest: boolean;
  cancelReason?: string;
}

/** An order with what its buyer follows it by. */
export interface FoodOrderView {
  order: FoodOrder;
  job?: DeliveryJob;
  /** What the buyer tells the courier. */
  deliveryCode?: string;
}

export function readFoodOrder(value: unknown): FoodOrder | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  // The name comes from the nested restaurant, then from restaurantName, and is empty if both are
  // missing. It matters beyond display, since CorvEatApi and the cart match orders to a restaurant
  // by this name.
  const restaurant = readRecord(raw.restaurant);
  const address = readRecord(raw.address);
  // A line without a quantity counts as 1. Missing charges stay undefined instead of 0, because
  // cartTotals takes a missing total as a sign to reckon for itself. Only a literal true makes a
  // test order.
  return {
    id,
    ...readTexts(raw, ['status']),
    createdAt: readText(raw.createdAt),
    restaurant: {
      name: readText(restaurant.name) ?? readText(raw.restaurantName) ?? '',
      cover: readText(restaurant.cover),
      ...readPoint(restaurant),
    },
    address: {
      ...readTexts(address, ['line', 'city']),
      ...readPoint(address),
      notes: readText(address.notes),
    },
    items: readListed(raw.items, (item) =>
      readIfRecord(item, (line) => ({
        qty: readNumber(line.qty) ?? 1,
        ...readTexts(line, ['name']),
        priceEur: readNumber(line.priceEur),
      })),
    ),
    subtotalEur: readNumber(raw.subtotalEur),
    deliveryFeeEur: readNumber(raw.deliveryFeeEur),
    serviceFeeEur: readNumber(raw.serviceFeeEur),
    totalEur: readNumber(raw.totalEur),
    etaMinutes: readNumber(raw.etaMinutes),
    isTest: raw.isTest === true,
    cancelReason: readText(raw.cancelReason),
  };
}

export function readFoodOrderView(value: unknown): FoodOrderView | undefined {
  const answer = readRecord(value);
  // Takes both a wrapped answer, with the order under its own member, and a bare order.
  const order = readFoodOrder(answer.order ?? answer);
  // Without a readable order the whole view is undefined, even if a job or a code came along.
  return order && { order, job: readDeliveryJob(answer.job), deliveryCode: readId(answer.deliveryCode) };
}
